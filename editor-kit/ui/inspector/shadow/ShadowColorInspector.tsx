import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { toSRGBColors } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  captureIfValid,
  followsDesign,
  inspectorFamily,
  selectedBlock,
  toPlainData,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl, type ColorPropertyState, ColorSubInspector } from '../color'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

const panelId = '//zv.zelvan.panel/inspector/shadow/color'
const property = 'dropShadow/color'

/** To be read by a part that follows the design. The shadow itself is switched on and off elsewhere. */
function useShadowColor({ block: api, editor }: TrelvoEngine, block: BlockId): ColorPropertyState {
  const { engine, feature } = useEditorSDK()
  const color = api.getColor(block, property)
  return {
    color,
    setColor: (next) => api.setColor(block, property, next),
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:${property}`]: toPlainData(api.getColor(block, property)) })),
    previewColor: toSRGBColors(color, editor),
    isPropertyEnabled: api.isDropShadowEnabled(block),
    isAllowedByScope: api.isAllowedByScope(block, 'appearance/shadow'),
    isAllowedByFeature: feature.isEnabled('zv.zelvan.shadow'),
    showPicker: feature.isEnabled('zv.zelvan.shadow.color.picker'),
    includeAlpha: feature.isEnabled('zv.zelvan.shadow.color.picker.opacity'),
    showLibrary: feature.isEnabled('zv.zelvan.shadow.color.library'),
  }
}

export const selectedWithShadow = selectedBlock('zv.zelvan.shadow', (api, block) => api.supportsDropShadow(block))

/** The colour of a shadow. Its panel lies over that of the shadow, which stays open. */
export const ShadowColorInspector = inspectorFamily({
  findSubject: selectedWithShadow,
  scope: 'appearance/shadow',
  Control: followsDesign(function ShadowColorControl({ engine, block, ...control }: Props & ControlProps) {
    return (
      <ColorControl
        {...control}
        panelId={panelId}
        name="shadow-color"
        data-cy="shadow-color"
        label="property.color"
        description="action.shadow.color.change"
        donutHole
        state={useShadowColor(engine, block)}
      />
    )
  }),
  PanelContent: followsDesign(function ShadowColorPanelContent({ engine, block }: Props) {
    const t = useTranslate()
    const state = useShadowColor(engine, block)
    return (
      <ColorSubInspector
        title={t('property.color')}
        data-cy="shadow-color"
        state={state}
        isDisabled={!state.isAllowedByScope}
      />
    )
  }),
  panel: { id: panelId, group: null, 'data-cy': 'shadow-color-subinspector-panel' },
})
