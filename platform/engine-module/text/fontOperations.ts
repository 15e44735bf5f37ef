/*
 * Reads and changes the fonts of text blocks, and hands the results to callers through `answers`.
 * Changes to a stretch run through `change`, which works out each new font from the one that is
 * there, while questions and toggles first collect the fonts of the stretch with `fontsIn`.
 * Typefaces are copied on their way in and on their way out, so a caller who alters its own object
 * leaves the blocks as they are.
 */
import type { BlockId, FontStyle, FontWeight, TextOperations, Typeface } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import type { TextFont } from '../schema'
import { distinct } from './characterOperations'
import { blockLook } from './content/TextContent'
import { findFont, isOn, nearestFont, type Toggle, toggledFont } from './content/typefaces'

/**
 * Chosen by name, so a new member of `TextOperations` that fits a pattern has to be written here
 * before this compiles.
 */
type FontOperations = Pick<
  TextOperations,
  | Extract<keyof TextOperations, `${string}Typeface${string}` | `${string}Font`>
  | Extract<keyof TextOperations, `${string}FontWeight${string}` | `${string}FontStyle${string}`>
>

/** Typefaces, and the files of theirs that stretches of text are set in. */
export function fontOperations({ answers, texts }: Engine): FontOperations {
  const fontsIn = (id: BlockId, from: number, to: number): readonly TextFont[] => {
    const block = texts.need(id)
    return texts.looksIn(block, texts.stretch(block, from, to)).map(({ font }) => font)
  }
  const change = (id: BlockId, from: number, to: number, next: (font: TextFont) => TextFont | undefined) => {
    const block = texts.need(id)
    texts.restyle(block, texts.stretch(block, from, to), ({ font }) => {
      const changed = next(font)
      if (!changed) throw new Failure(`The typeface "${font.typeface.name}" has no such font.`)
      // Forgets an earlier failure to load this file, so that the next request reads it again
      // instead of repeating the error.
      texts.fonts.retry(changed.uri)
      return { font: changed }
    })
  }
  const switching = (id: BlockId, toggle: Toggle, from: number, to: number) => {
    const fonts = fontsIn(id, from, to)
    // A mixed stretch is switched on as a whole: with one bold and one normal font `on` is true,
    // and only when both are bold is it false.
    const on = !fonts.every((font) => isOn(font, toggle))
    return { on, isPossible: fonts.every((font) => toggledFont(font, toggle, on) !== undefined) }
  }
  const canSwitch = (toggle: Toggle) => (id: BlockId, from: number, to: number) =>
    switching(id, toggle, from, to).isPossible
  const switchAll = (toggle: Toggle) => (id: BlockId, from: number, to: number) => {
    // The direction is settled once for the whole stretch; decided font by font, a mixed stretch
    // would merely swap its bold and normal parts.
    const { on } = switching(id, toggle, from, to)
    change(id, from, to, (font) => toggledFont(font, toggle, on))
  }

  return {
    ...answers.results({
      setTextFontWeight: (id, weight: FontWeight, from, to) =>
        change(id, from, to, ({ typeface, style }) => findFont(typeface, weight, style)),
      setTextFontStyle: (id, style: FontStyle, from, to) =>
        change(id, from, to, ({ typeface, weight }) => findFont(typeface, weight, style)),
      canToggleBoldFont: canSwitch('bold'),
      canToggleItalicFont: canSwitch('italic'),
      toggleBoldFont: switchAll('bold'),
      toggleItalicFont: switchAll('italic'),
      setFont: (id, uri, typeface) => {
        const kept = keptTypeface(typeface)
        // An address that the typeface doesn't list is set all the same, and counts as normal in
        // weight and style.
        const file = kept.fonts.find((font) => font.uri === uri)
        const font: TextFont = { typeface: kept, weight: file?.weight ?? 'normal', style: file?.style ?? 'normal', uri }
        const block = texts.need(id)
        texts.fonts.retry(uri)
        // Unlike the other setters, this one covers the whole text of the block.
        texts.restyle(block, { from: 0, to: block.values['text/text'].length }, () => ({ font }))
      },
      setTypeface: (id, typeface, from, to) => {
        const kept = keptTypeface(typeface)
        change(id, from, to, ({ weight, style }) => nearestFont(kept, weight, style))
      },
      getTypeface: (id) => structuredClone(blockLook(texts.need(id)).font.typeface),
    }),
    ...answers.resultLists({
      getTextFontWeights: (id, from, to) => distinct(fontsIn(id, from, to).map(({ weight }) => weight)),
      getTextFontStyles: (id, from, to) => distinct(fontsIn(id, from, to).map(({ style }) => style)),
      getTypefaces: (id, from, to) =>
        distinct(fontsIn(id, from, to).map(({ typeface }) => typeface)).map((typeface) => structuredClone(typeface)),
    }),
  }
}

/** A copy of a typeface from outside. */
export function keptTypeface(typeface: Typeface): Typeface {
  if (typeof typeface?.name !== 'string' || !Array.isArray(typeface.fonts))
    throw new Failure('A typeface needs a name and its fonts.')
  // Only these fields are kept. A font given as just a `uri` gets an empty `subFamily` and is
  // normal in weight and style.
  return {
    name: typeface.name,
    fonts: typeface.fonts.map(({ uri, subFamily = '', weight = 'normal', style = 'normal' }) => ({
      uri,
      subFamily,
      weight,
      style,
    })),
  }
}
