/*
 * Reads and changes how stretches of a block's text look, and replaces the text itself. Each
 * operation first finds its block, then has `texts` resolve the caller's `from` and `to` into a
 * stretch in UTF-16 units. Setters and toggles pass a changed look to `texts.restyle`, while
 * replacing and removing rewrite the whole content through `writeContent`. Getters gather the
 * looks in the stretch and give each differing value once, and `getTextRuns` gives one entry per
 * run instead.
 */
import {
  type BlockId,
  scriptStyles,
  type TextDecoration,
  type TextDecorationLine,
  type TextOperations,
} from 'editor-kit/module'
import { sameValue } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { keptValue } from '../properties'
import { type CharacterLook, freshColor, keptColor } from '../schema'
import { plainBreaks, replaceStretch } from './content/edit'
import { codePointsOf } from './content/positions'
import { sliceRuns } from './content/runs'
import { blockLook, contentOf, writeContent } from './content/TextContent'
import { fontSizeUnit } from './fontSizeUnit'

/**
 * Picks operations by a case-sensitive part of their name, so a new one in `TextOperations` with
 * "Kerning" in it must be implemented here before this compiles.
 */
type About<Subject extends string> = Extract<keyof TextOperations, `${string}${Subject}${string}`>

type CharacterOperations = Pick<
  TextOperations,
  | 'replaceText'
  | 'removeText'
  | 'getTextRuns'
  | About<'Color' | 'FontSize' | 'TextCase' | 'Script' | 'Kerning' | 'Baseline' | 'Decoration'>
>

/** The text of a block, and how stretches of it look. */
export function characterOperations(engine: Engine): CharacterOperations {
  const { answers, blocks, texts } = engine
  // Undoes the scaling in `setTextFontSize`: were the scene's unit 2, a size of 12 would be kept
  // as 24 and shown as 12 again.
  const shownSize = (size: number) => Math.fround(size / fontSizeUnit(engine.scene))

  const replace = (id: BlockId, text: string, from: number, to: number) => {
    const block = texts.need(id)
    const stretch = texts.stretch(block, from, to)
    // Line ends are made plain before the splice, because run lengths and paragraph breaks are
    // counted from the inserted string: "a\r\nb" goes in as three units with one break.
    writeContent(blocks, block, replaceStretch(contentOf(block), stretch.from, stretch.to, plainBreaks(text)))
  }
  const write =
    <Name extends keyof CharacterLook>(name: Name, kept: (value: CharacterLook[Name]) => CharacterLook[Name]) =>
    (id: BlockId, value: CharacterLook[Name], from: number, to: number): void => {
      const block = texts.need(id)
      // The value is checked and converted before `restyle` runs, so one that is refused leaves
      // the text as it was.
      const change = { [name]: kept(value) }
      texts.restyle(block, texts.stretch(block, from, to), () => change)
    }
  const read =
    <Value>(outside: (look: CharacterLook) => Value) =>
    (id: BlockId, from: number, to: number): readonly Value[] => {
      const block = texts.need(id)
      // Values are compared after `outside` has picked them, so two looks that differ only in font
      // still give a single colour.
      return distinct(texts.looksIn(block, texts.stretch(block, from, to)).map(outside))
    }
  const toggleLine = (line: TextDecorationLine) => (id: BlockId, from: number, to: number) => {
    const block = texts.need(id)
    const stretch = texts.stretch(block, from, to)
    // A line counts as on only if the whole stretch has it. With half of a stretch underlined, the
    // first toggle underlines all of it and the second takes the underline away.
    const isOn = texts.looksIn(block, stretch).every(({ decoration }) => decoration.lines.includes(line))
    texts.restyle(block, stretch, ({ decoration }) => {
      const others = decoration.lines.filter((other) => other !== line)
      return { decoration: keptDecoration({ ...decoration, lines: isOn ? others : [...others, line] }) }
    })
  }

  return {
    ...answers.results({
      replaceText: replace,
      // Emptying a block keeps the look of its first character in a run of no length, and text
      // typed next takes it up.
      removeText: (id, from, to) => replace(id, '', from, to),
      setTextColor: write('color', keptColor),
      setTextBackgroundColor: write('backgroundColor', keptColor),
      setTextFontSize: write('fontSize', (size) =>
        Math.fround(keptValue('text/fontSize', size) * fontSizeUnit(engine.scene)),
      ),
      setTextCase: write('textCase', (textCase) => keptValue('text/case', textCase)),
      setTextScriptStyle: write('scriptStyle', (style) => {
        if (!scriptStyles.includes(style)) throw new Failure(`There is no script style "${style}".`)
        return style
      }),
      setTextKerning: write('kerning', finite),
      setTextBaselineShift: write('baselineShift', finite),
      setTextDecoration: write('decoration', keptDecoration),
      toggleTextDecorationUnderline: toggleLine('Underline'),
      toggleTextDecorationStrikethrough: toggleLine('Strikethrough'),
      toggleTextDecorationOverline: toggleLine('Overline'),
    }),
    ...answers.resultLists({
      getTextColors: read(({ color }) => freshColor(color)),
      getTextBackgroundColors: read(({ backgroundColor }) => freshColor(backgroundColor)),
      getTextFontSizes: (id, from, to) => {
        const block = texts.need(id)
        const fitted = texts.inFrame(block).layout.fittedSize
        // A fitted size holds for the whole block, so it is the one answer, whatever the range.
        if (fitted !== undefined) return [shownSize(fitted)]
        return distinct(texts.looksIn(block, texts.stretch(block, from, to)).map(({ fontSize }) => shownSize(fontSize)))
      },
      getTextCases: read(({ textCase }) => textCase),
      getTextScriptStyles: read(({ scriptStyle }) => scriptStyle),
      getTextKernings: read(({ kerning }) => kerning),
      getTextBaselineShifts: read(({ baselineShift }) => baselineShift),
      getTextDecorations: read(({ decoration }) => structuredClone(decoration)),
      getTextRuns: (id, from, to) => {
        const block = texts.need(id)
        const stretch = texts.stretch(block, from, to)
        const { text, runs } = contentOf(block)
        const base = blockLook(block)
        // Runs carry lengths but no positions, so these are summed from the start of the stretch.
        // Runs of 3 and 5 units cut to 2–6 have lengths 1 and 3, giving 2–3 and 3–6. An empty
        // stretch still gives one entry, with empty text.
        let end = stretch.from
        return sliceRuns(runs, stretch.from, stretch.to).map(({ length, look }) => {
          const start = end
          end += length
          // What a run says itself wins over the block's look, so the order of the spreads
          // matters.
          const { color, font, fontSize, textCase, decoration, scriptStyle, kerning } = { ...base, ...look }
          return {
            from: codePointsOf(text, start),
            to: codePointsOf(text, end),
            text: text.slice(start, end),
            color: freshColor(color),
            fontWeight: font.weight,
            fontStyle: font.style,
            fontSize: shownSize(fontSize),
            textCase,
            typeface: structuredClone(font.typeface),
            resolvedFontFileUri: font.uri,
            textDecoration: structuredClone(decoration),
            scriptStyle,
            kerning,
          }
        })
      },
    }),
  }
}

/** Each value once, the first one first. */
export const distinct = <Value>(values: readonly Value[]): readonly Value[] =>
  values.filter((value, index) => values.findIndex((other) => sameValue(other, value)) === index)

function finite(value: number): number {
  if (!Number.isFinite(value)) throw new Failure('This takes a finite number.')
  // Single precision means that 0.1 is read back as 0.10000000149011612.
  return Math.fround(value)
}

/** No line at all has a name, too. */
function keptDecoration({ lines, style, underlineColor }: TextDecoration): TextDecoration {
  // Duplicates go, and "None" never stands beside a real line: "None", "Underline", "Underline"
  // becomes "Underline" alone.
  const drawn = [...new Set(lines)].filter((line) => line !== 'None')
  return {
    lines: drawn.length > 0 ? drawn : ['None'],
    ...(style !== undefined && { style }),
    ...(underlineColor && { underlineColor: keptColor(underlineColor) }),
  }
}
