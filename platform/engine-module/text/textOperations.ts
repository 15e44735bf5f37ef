import type {
  BlockId,
  FontStyle,
  FontWeight,
  ListStyle,
  NativeColor,
  ScriptStyle,
  TextDecoration,
  TextOperations,
  Typeface,
} from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { accessors, keptValue } from '../properties'
import { builtInFontUri, freshColor, keptColor, white } from '../schema'

const builtInTypeface: Typeface = {
  name: 'Inter',
  fonts: [{ uri: builtInFontUri, subFamily: 'Semi Bold', weight: 'semiBold', style: 'normal' }],
}

/** Texts of one look: whatever the range, the whole text is meant. */
export function textOperations(engine: Engine): TextOperations {
  const { answers, blocks, properties } = engine
  const need = (id: BlockId): Block => {
    const block = blocks.need(id)
    if (block.type.name !== 'text' && block.type.name !== 'caption') throw new Failure('This block is no text.')
    return block
  }
  const kept =
    <Value>(initial: Value) =>
    (values: Map<Block, Value> = new Map()) => ({
      list: (id: BlockId): readonly Value[] => [values.get(need(id)) ?? initial],
      read: (id: BlockId): Value => values.get(need(id)) ?? initial,
      write: (id: BlockId, value: Value): void => void values.set(need(id), value),
    })
  const weight = kept<FontWeight>('semiBold')()
  const style = kept<FontStyle>('normal')()
  const background = kept<NativeColor>(white)()
  const script = kept<ScriptStyle>('Normal')()
  const kerning = kept(0)()
  const baseline = kept(0)()
  const decoration = kept<TextDecoration>({ lines: ['None'] })()
  const typeface = kept<Typeface>(builtInTypeface)()
  const list = kept<ListStyle>('None')()
  const level = kept(0)()
  const nothing = (id: BlockId) => void need(id)
  const no = (id: BlockId) => !need(id)
  const replace = (id: BlockId, text: string, from: number, to: number) => {
    const block = need(id)
    const points = [...block.values['text/text']]
    blocks.write(block, 'text/text', from < 0 ? text : [...points.slice(0, from), text, ...points.slice(to)].join(''))
  }

  return {
    ...accessors(engine, undefined, { TextOnPathOffset: 'text/pathOffset', TextOnPathFlipped: 'textOnPathFlipped' }),
    ...answers.results({
      replaceText: replace,
      removeText: (id, from, to) => replace(id, '', from, to),
      setTextColor: (id, color) => blocks.write(need(id), 'fill/solid/color', keptColor(color)),
      setTextBackgroundColor: background.write,
      setTextFontWeight: weight.write,
      setTextFontStyle: style.write,
      setTextFontSize: (id, size) => properties.write(need(id), 'text/fontSize', size),
      setTextCase: (id, value) => properties.write(need(id), 'text/case', value),
      setTextScriptStyle: script.write,
      setTextKerning: kerning.write,
      setTextBaselineShift: baseline.write,
      setTextDecoration: decoration.write,
      toggleTextDecorationUnderline: nothing,
      toggleTextDecorationStrikethrough: nothing,
      toggleTextDecorationOverline: nothing,
      canToggleBoldFont: no,
      canToggleItalicFont: no,
      toggleBoldFont: nothing,
      toggleItalicFont: nothing,
      setFont: (id, uri, face) => {
        blocks.write(need(id), 'text/fontFileUri', uri)
        typeface.write(id, face)
      },
      setTypeface: typeface.write,
      getTypeface: typeface.read,
      getTextHorizontalAlignment: (id) => need(id).values['text/horizontalAlignment'],
      setTextHorizontalAlignment: (id, alignment) =>
        blocks.write(need(id), 'text/horizontalAlignment', keptValue('text/horizontalAlignment', alignment ?? 'Auto')),
      getTextEffectiveHorizontalAlignment: (id) => {
        const alignment = need(id).values['text/horizontalAlignment']
        return alignment === 'Auto' ? 'Left' : alignment
      },
      getTextListStyle: list.read,
      setTextListStyle: list.write,
      getTextListLevel: level.read,
      setTextListLevel: level.write,
      getTextLineHeight: (id) => need(id).values['text/lineHeight'],
      setTextLineHeight: (id, value) => properties.write(need(id), 'text/lineHeight', value ?? 1.2),
      getTextCursorRange: () => ({ from: -1, to: -1 }),
      setTextCursorRange: () => {},
      getTextVisibleLineCount: (id) => need(id).values['text/text'].split('\n').length,
      getTextVisibleLineContent: (id, line) => need(id).values['text/text'].split('\n')[line] ?? '',
      getTextVisibleLineGlobalBoundingBoxXYWH: (id) => {
        const { x, y, width, height } = engine.geometry.globalBox(need(id))
        return [x, y, width, height]
      },
      getTextOnPath: (id) => need(id).values.textOnPath,
      setTextOnPath: (id, path) => blocks.write(need(id), 'textOnPath', path),
    }),
    ...answers.resultLists({
      getTextRuns: (id) => {
        const { values } = need(id)
        const text = values['text/text']
        return [
          {
            from: 0,
            to: [...text].length,
            text,
            color: freshColor(values['fill/solid/color']),
            fontWeight: weight.read(id),
            fontStyle: style.read(id),
            fontSize: values['text/fontSize'],
            textCase: values['text/case'],
            typeface: typeface.read(id),
            resolvedFontFileUri: values['text/fontFileUri'],
            textDecoration: decoration.read(id),
            scriptStyle: script.read(id),
            kerning: kerning.read(id),
          },
        ]
      },
      getTextColors: (id) => [freshColor(need(id).values['fill/solid/color'])],
      getTextBackgroundColors: background.list,
      getTextFontWeights: weight.list,
      getTextFontStyles: style.list,
      getTextFontSizes: (id) => [need(id).values['text/fontSize']],
      getTextCases: (id) => [need(id).values['text/case']],
      getTextScriptStyles: script.list,
      getTextKernings: kerning.list,
      getTextBaselineShifts: baseline.list,
      getTextDecorations: decoration.list,
      getTypefaces: typeface.list,
      getTextParagraphIndices: () => [0],
      getTextCharacterInkBoxes: () => [],
    }),
  }
}
