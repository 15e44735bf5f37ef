import type { TextHorizontalAlignment } from 'editor-kit/module'

/** By the first letter. */
export const isRightToLeft = (text: string): boolean =>
  /^[^\p{L}]*[\p{Script=Hebrew}\p{Script=Arabic}\p{Script=Syriac}\p{Script=Thaana}\p{Script=Nko}]/u.test(text)

/** `Auto` goes by the direction of the whole text. */
export function resolvedAlignment(
  alignment: TextHorizontalAlignment,
  text: string,
): Exclude<TextHorizontalAlignment, 'Auto'> {
  if (alignment !== 'Auto') return alignment
  return isRightToLeft(text) ? 'Right' : 'Left'
}
