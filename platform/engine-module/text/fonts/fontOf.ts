import type { CanvasKit, PathBuilder } from 'canvaskit-wasm'
import type { Font } from 'opentype.js'
import type { Face, Letters } from '../../drawing'

/**
 * The font that a row of letters is drawn in: the first that has them, as the drawing library looks for it. Nothing where that may
 * be one that can't be opened.
 */
export function fontOf(
  { family, files }: Pick<Face, 'family' | 'files'>,
  texts: readonly string[],
  open: (file: string) => Font | undefined,
): Font | undefined {
  // A space is in every font, and a sign of its own may stand for nothing that could be looked up.
  // biome-ignore lint/style/noNonNullAssertion: neither a space nor a text with something in it is empty
  const letter = (texts.find((text) => text.trim()) ?? ' ').codePointAt(0)!
  let found: Font | undefined
  let isKnown = true
  for (const file of files) {
    const font = open(file)
    if (!font && !found) isKnown = false
    if (!font || font.charToGlyphIndex(String.fromCodePoint(letter)) === 0) continue
    // A text may ask for an emoji where an earlier font has the same sign in black.
    if (namesOf(font).has(family)) return font
    found ??= font
  }
  return isKnown ? found : undefined
}

function namesOf({ names }: Font): ReadonlySet<string> {
  const platforms = Object.values(names)
  const families = platforms.flatMap((platform) => [platform?.fontFamily, platform?.preferredFamily])
  return new Set(families.flatMap((family) => Object.values(family ?? {})))
}

/** Path data of letters in thousandths of the font size: a text has most of its letters several times. */
const outlines = new WeakMap<Font, Map<string, string>>()

function outlineOf(font: Font, glyph: number, variation: Face['variation']): string {
  const known = outlines.get(font) ?? new Map<string, string>()
  outlines.set(font, known)
  const key = `${glyph} ${Object.entries(variation)}`
  const data = known.get(key) ?? closed(font.glyphs.get(glyph).getPath(0, 0, 1000, { variation }, font).toPathData(3))
  known.set(key, data)
  return data
}

/** Adds the outlines of letters, each in its place. */
export function addLetters(
  kit: CanvasKit,
  builder: PathBuilder,
  { glyphs, forms, size, variation }: Pick<Letters, 'glyphs' | 'forms' | 'size'> & Pick<Face, 'variation'>,
  font: Font,
): void {
  for (const [index, glyph] of glyphs.entries()) {
    const data = outlineOf(font, glyph, variation)
    const outline = data ? kit.Path.MakeFromSVGString(data) : null
    const [cos = 1, sin = 0, x = 0, y = 0] = forms.slice(index * 4, index * 4 + 4)
    const [a, b] = [(cos * size) / 1000, (sin * size) / 1000]
    if (outline) builder.addPath(outline, a, -b, x, b, a, y, 0, 0, 1)
    outline?.delete()
  }
}

/** The reader leaves some contours open where they begin, and a line along them would have two ends there. */
const closed = (data: string): string =>
  data
    .split('M')
    .slice(1)
    .map((contour) => `M${contour.replace(/Z$/, '')}Z`)
    .join('')
