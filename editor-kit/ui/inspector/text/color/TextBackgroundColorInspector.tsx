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
import { ColorControl, type ColorPropertyState, ColorSubInspector } from '../../color'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

const panelId = '//zv.zelvan.panel/inspector/text/background/color'
const property = 'backgroundColor/color'

interface TextBackgroundColor extends ColorPropertyState {
  /** There is no box behind a text on a path. */
  readonly isTextOnCurve: boolean
}

/** The colour of the box behind a text. To be read by a part that follows the design. */
export function useTextBackgroundColor(engine: TrelvoEngine, block: BlockId): TextBackgroundColor {
  const { feature } = useEditorSDK()
  const { block: api, editor } = engine
  const color = api.getColor(block, property)
  return {
    color,
    setColor: (next) => api.setColor(block, property, next),
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:${property}`]: toPlainData(api.getColor(block, property)) })),
    previewColor: toSRGBColors(color, editor),
    isPropertyEnabled: api.isBackgroundColorEnabled(block),
    setIsPropertyEnabled: (isEnabled) => api.setBackgroundColorEnabled(block, isEnabled),
    isTextOnCurve: api.getTextOnPath(block) !== null,
    isAllowedByScope: api.isAllowedByScope(block, 'fill/change'),
    isAllowedByFeature: feature.isEnabled('zv.zelvan.text.background'),
    showPicker: feature.isEnabled('zv.zelvan.text.background.picker'),
    includeAlpha: feature.isEnabled('zv.zelvan.text.background.picker.opacity'),
    showLibrary: feature.isEnabled('zv.zelvan.text.background.library'),
  }
}

export const selectedWithBackground = selectedBlock('zv.zelvan.text.background', (api, block) =>
  api.supportsBackgroundColor(block),
)

/** The colour of the box behind the selected text. */
export const TextBackgroundColorInspector = inspectorFamily({
  findSubject: selectedWithBackground,
  scope: 'fill/change',
  Control: followsDesign(function TextBackgroundColorControl({ engine, block, ...control }: Props & ControlProps) {
    const state = useTextBackgroundColor(engine, block)
    return (
      <ColorControl
        {...control}
        panelId={panelId}
        name="text-background-color"
        data-cy="text-background-color"
        label="property.textBackground"
        description="property.textBackground.description"
        state={state}
        isDisabled={control.isDisabled || state.isTextOnCurve}
      />
    )
  }),
  PanelContent: followsDesign(function TextBackgroundColorPanel({ engine, block }: Props) {
    const t = useTranslate()
    const state = useTextBackgroundColor(engine, block)
    return (
      <ColorSubInspector
        title={t('property.textBackground')}
        data-cy="text-background-color"
        state={state}
        isDisabled={!state.isAllowedByScope || state.isTextOnCurve}
      />
    )
  }),
  panel: { id: panelId, 'data-cy': 'text-background-color-subinspector-panel' },
})
