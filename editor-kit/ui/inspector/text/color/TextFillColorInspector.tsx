/*
 * Connects the colour of a text's letters to the shared colour inspector. A text can hold several
 * colours at once, so the state carries the first one as the colour to edit and the full list,
 * turned to sRGB, as the preview. The colour is set through the text call, while switching it on
 * and off goes through the fill of the block.
 */
import type { Color, RGBAColor } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isWrittenBlock, toSRGBColors } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { captureIfValid, InspectorSection, selectedBlock, toPlainData } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type ColorPropertyState, colorFamily, offeredColors } from '../../color'

const scope = 'fill/change'
/**
 * Used where the engine reports no text colours, so that the field and the preview still have one
 * to show.
 */
const opaqueBlack: RGBAColor = { r: 0, g: 0, b: 0, a: 1 }

/** Of a text that is being written, the colour of the marked letters. */
function readTextFillColor(engine: TrelvoEngine, block: BlockId, feature: EditorObject['feature']): ColorPropertyState {
  const { block: api, editor } = engine
  const colors: readonly Color[] = api.getTextColors(block)
  return {
    ...offeredColors(feature, 'zv.zelvan.fill'),
    color: colors[0] ?? opaqueBlack,
    setColor: (color) => api.setTextColor(block, color),
    // The whole list is captured and not just the first colour, because one new colour can replace
    // several.
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:text/colors`]: toPlainData(api.getTextColors(block)) })),
    previewColor: toSRGBColors(colors.length > 0 ? colors : [opaqueBlack], editor),
    isPropertyEnabled: api.isFillEnabled(block),
    setIsPropertyEnabled: (isEnabled) => api.setFillEnabled(block, isEnabled),
    isAllowedByScope: api.isAllowedByScope(block, scope),
  }
}

/** The colour of the selected text. */
export const TextFillColorInspector = colorFamily({
  findSubject: selectedBlock('zv.zelvan.fill', (block, id) => isWrittenBlock({ block }, id) && block.supportsFill(id)),
  scope,
  readColor: readTextFillColor,
  name: 'color',
  'data-cy': 'fill',
  label: 'component.contentFill.color',
  toggleLabel: 'component.contentFill',
  description: 'component.contentFill.color.description',
  panel: { id: '//zv.zelvan.panel/inspector/text/fill/color', 'data-cy': 'text-color-subinspector-panel' },
})

/**
 * Adds only the title; the control inside finds its block by itself.
 */
export function TextColorSection() {
  const t = useTranslate()
  return (
    <InspectorSection title={t('component.contentFill')}>
      <TextFillColorInspector.Control />
    </InspectorSection>
  )
}
