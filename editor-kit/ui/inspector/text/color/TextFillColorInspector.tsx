import type { Color, RGBAColor } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isWrittenBlock, toSRGBColors } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  captureIfValid,
  followsDesign,
  InspectorSection,
  inspectorFamily,
  selectedBlock,
  toPlainData,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl, type ColorPropertyState, ColorSubInspector } from '../../color'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

const panelId = '//zv.zelvan.panel/inspector/text/fill/color'
const opaqueBlack: RGBAColor = { r: 0, g: 0, b: 0, a: 1 }

/** The colour of the letters; of a text that is being written, of the marked ones. To be read by a part that follows the design. */
export function useTextFillColor(engine: TrelvoEngine, block: BlockId): ColorPropertyState {
  const { feature } = useEditorSDK()
  const { block: api, editor } = engine
  const colors: readonly Color[] = api.getTextColors(block)
  return {
    color: colors[0] ?? opaqueBlack,
    setColor: (color) => api.setTextColor(block, color),
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:text/colors`]: toPlainData(api.getTextColors(block)) })),
    previewColor: toSRGBColors(colors.length > 0 ? colors : [opaqueBlack], editor),
    isPropertyEnabled: api.isFillEnabled(block),
    setIsPropertyEnabled: (isEnabled) => api.setFillEnabled(block, isEnabled),
    isAllowedByScope: api.isAllowedByScope(block, 'fill/change'),
    isAllowedByFeature: feature.isEnabled('zv.zelvan.fill'),
    showPicker: feature.isEnabled('zv.zelvan.fill.color.picker'),
    includeAlpha: feature.isEnabled('zv.zelvan.fill.color.picker.opacity'),
    showLibrary: feature.isEnabled('zv.zelvan.fill.color.library'),
  }
}

/** The colour of the selected text. */
export const TextFillColorInspector = inspectorFamily({
  findSubject: selectedBlock('zv.zelvan.fill', (block, id) => isWrittenBlock({ block }, id) && block.supportsFill(id)),
  scope: 'fill/change',
  Control: followsDesign(function TextFillColorControl({ engine, block, ...control }: Props & ControlProps) {
    return (
      <ColorControl
        {...control}
        panelId={panelId}
        name="color"
        data-cy="fill"
        label="component.contentFill.color"
        toggleLabel="component.contentFill"
        description="component.contentFill.color.description"
        state={useTextFillColor(engine, block)}
      />
    )
  }),
  PanelContent: followsDesign(function TextFillColorPanel({ engine, block }: Props) {
    const t = useTranslate()
    const state = useTextFillColor(engine, block)
    return (
      <ColorSubInspector
        title={t('component.contentFill.color')}
        toggleLabel={t('component.contentFill')}
        data-cy="fill"
        state={state}
        isDisabled={!state.isAllowedByScope}
      />
    )
  }),
  panel: { id: panelId, 'data-cy': 'text-color-subinspector-panel' },
})

export function TextColorSection() {
  const t = useTranslate()
  return (
    <InspectorSection title={t('component.contentFill')}>
      <TextFillColorInspector.Control />
    </InspectorSection>
  )
}
