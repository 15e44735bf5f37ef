/** Callers count code points, strings here UTF-16 units: they differ behind every emoji. */
export function unitsOf(text: string, codePoints: number): number {
  if (!hasPairs(text)) return Math.min(codePoints, text.length)
  let units = 0
  for (let left = codePoints; left > 0 && units < text.length; left--)
    units += text.codePointAt(units)! > 0xffff ? 2 : 1
  return units
}

export function codePointsOf(text: string, units: number): number {
  if (!hasPairs(text)) return units
  let codePoints = units
  for (let index = 1; index < units; index++)
    if (isLowHalf(text.charCodeAt(index)) && isHighHalf(text.charCodeAt(index - 1))) codePoints--
  return codePoints
}

const hasPairs = (text: string) => /[\ud800-\udbff]/.test(text)
const isHighHalf = (unit: number) => unit >= 0xd800 && unit < 0xdc00
const isLowHalf = (unit: number) => unit >= 0xdc00 && unit < 0xe000

const characters = new Intl.Segmenter(undefined, { granularity: 'grapheme' })
const words = new Intl.Segmenter(undefined, { granularity: 'word' })

/** Where the character that a person sees at a position ends: an emoji is one, whatever it is made of. */
export function characterEnd(text: string, position: number): number {
  if (position >= text.length) return text.length
  if (isSimple(text, position) && isSimple(text, position + 1)) return position + 1
  const character = characters.segment(text).containing(position)
  return character ? character.index + character.segment.length : text.length
}

export function characterStart(text: string, position: number): number {
  if (isSimple(text, position - 1)) return Math.max(0, position - 1)
  return position > 0 ? (characters.segment(text).containing(position - 1)?.index ?? 0) : 0
}

/** Latin letters and common signs join with nothing beside them. */
const isSimple = (text: string, position: number) => !(text.charCodeAt(position) >= 0x300)

/** How far back one press of the backspace key deletes: an accent before its letter, but an emoji as a whole. */
export function deletionStart(text: string, position: number): number {
  if (position <= 0) return 0
  const start = characterStart(text, position)
  if (/\p{Extended_Pictographic}|\p{Regional_Indicator}|\u20e3/u.test(text.slice(start, position))) return start
  const isPair = position - start > 1 && isLowHalf(text.charCodeAt(position - 1))
  return position - (isPair ? 2 : 1)
}

/** The word at a position, or the space or sign that is there instead. */
export function wordAt(text: string, position: number): readonly [from: number, to: number] {
  const word = words.segment(text).containing(Math.min(position, text.length - 1))
  return word ? [word.index, word.index + word.segment.length] : [0, 0]
}

/** The end of the next word. */
export function wordEnd(text: string, position: number): number {
  for (let at = position; at < text.length; ) {
    const word = words.segment(text).containing(at)!
    at = word.index + word.segment.length
    if (word.isWordLike) return at
  }
  return text.length
}

/** The beginning of the word before. */
export function wordStart(text: string, position: number): number {
  for (let at = position; at > 0; ) {
    const word = words.segment(text).containing(at - 1)!
    at = word.index
    if (word.isWordLike) return at
  }
  return 0
}

/** Whether a text holds signs that only an emoji font has. */
export const hasEmoji = (text: string): boolean => /\p{Emoji_Presentation}|\ufe0f|\u20e3/u.test(text)
