/*
 * Draws interface symbols by name, nearly all of them from a table of SVG paths. `PreviewGlyph`
 * looks up the path and picks the class names; whether a shape is painted as a line or as an area
 * is left to the style sheet. Small helpers turn circles and rounded boxes into path text, so that
 * they can be joined with handwritten strokes in one string.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { circlePath, roundedRectPath } from 'configurations/safe-zones'

/**
 * Takes the upper left corner, then the size. `box(3, 3, 18, 18, 4.6)` spans 3 to 21 both ways,
 * which centres it on the square of 24.
 */
const box = (x: number, y: number, width: number, height: number, radius: number) =>
  roundedRectPath({ x, y, width, height }, radius)

/**
 * The plain and the filled entry share this path, as with the bubble and the ribbon below, so a
 * symbol keeps its exact shape when it switches between the two.
 */
const heart =
  'M12 20.8C7.2 17.6 2.8 13.9 2.8 9.3 2.8 6.3 5 4.1 7.7 4.1c1.8 0 3.4.9 4.3 2.5.9-1.6 2.5-2.5 4.3-2.5 2.7 0 4.9 2.2 4.9 5.2 0 4.6-4.4 8.3-9.2 11.5Z'
const bubble = 'M20.4 16.6A9.6 9.6 0 1 0 16.6 20.4L21.3 21.3Z'
const ribbon = 'M5.6 3.2h12.8v17.6L12 15.1l-6.4 5.7Z'

interface Outline {
  /**
   * May hold several shapes in a row, such as a circle followed by strokes; they are all painted
   * the same way.
   */
  readonly path: string
  /** Drawn as an area, without a line around it. */
  readonly filled?: true
}

/** What the interfaces of the mock-ups show, on squares of 24 units. */
export const previewGlyphs = {
  heart: { path: heart },
  heartFilled: { path: heart, filled: true },
  comment: { path: bubble },
  commentFilled: { path: bubble, filled: true },
  send: { path: 'M21.2 2.8 10.5 13.5M21.2 2.8l-6.5 18.4-4.2-7.7-7.7-4.2Z' },
  repost: {
    path: 'M4 11.5V9.3a3.6 3.6 0 0 1 3.6-3.6H19M15.8 2.5 19 5.7l-3.2 3.2M20 12.5v2.2a3.6 3.6 0 0 1-3.6 3.6H5M8.2 21.5 5 18.3l3.2-3.2',
  },
  bookmark: { path: ribbon },
  bookmarkFilled: { path: ribbon, filled: true },
  share: {
    path: 'M13.4 4.3c0-1 1.2-1.5 1.9-.8l6.9 7.2c.5.5.5 1.3 0 1.8l-6.9 7.2c-.7.7-1.9.2-1.9-.8v-3.5c-4.7 0-7.9 1.3-10.2 4.5-.5.7-1.5.4-1.4-.5.7-6.6 4.7-11 11.6-11.6Z',
    filled: true,
  },
  more: { path: [5, 12, 19].map((x) => circlePath(x, 12, 1.8)).join(''), filled: true },
  home: {
    path: 'M10.8 2.9 3.3 9.2c-.5.4-.8 1-.8 1.7v8.7c0 1 .8 1.9 1.9 1.9h4c.5 0 .9-.4.9-.9v-4.7c0-.5.4-.9.9-.9h3.6c.5 0 .9.4.9.9v4.7c0 .5.4.9.9.9h4c1.1 0 1.9-.9 1.9-1.9v-8.7c0-.7-.3-1.3-.8-1.7l-7.5-6.3a1.9 1.9 0 0 0-2.4 0Z',
    filled: true,
  },
  search: { path: `${circlePath(10.8, 10.8, 7.4)}M16.3 16.3 21.2 21.2` },
  reels: { path: `${box(3, 3, 18, 18, 4.6)}M3.3 8.3h17.4M8 3.2l2.9 5M13.7 3.2l2.9 5M10.3 12v5l4.3-2.5Z` },
  plusSquare: { path: `${box(3, 3, 18, 18, 4.6)}M12 7.7v8.6M7.7 12h8.6` },
  today: { path: `${box(4.5, 2.8, 15, 18.4, 2.8)}M8.3 7.5h7.4M8.3 11.5h7.4M8.3 15.5h4` },
  games: {
    path: 'M7.5 6.5h9a5 5 0 0 1 4.8 3.9l1.2 5.2c.6 2.5-2.5 4.1-4.2 2.2L16.2 15.5H7.8l-2.1 2.3c-1.7 1.9-4.8.3-4.2-2.2l1.2-5.2a5 5 0 0 1 4.8-3.9ZM6.8 10.9h3.4M8.5 9.2v3.4M15.4 10.2v.01M17.6 12.2v.01',
  },
  layers: { path: 'M12 2.8 2.8 7.7 12 12.6l9.2-4.9ZM2.8 12.2 12 17.1l9.2-4.9M2.8 16.6 12 21.5l9.2-4.9' },
  arcade: { path: `${circlePath(12, 5.6, 3.1)}M12 8.7v6.3${box(3.5, 15, 17, 6, 2)}M7 12.5v2.5` },
  menu: { path: 'M3.2 6.3h17.6M3.2 12h17.6M3.2 17.7h17.6' },
  close: { path: '' },
  chevronDown: { path: 'M5.5 9 12 15.5 18.5 9' },
  chevronLeft: { path: 'M15.3 4.5 7.8 12l7.5 7.5' },
  camera: {
    path: `M4.7 7h2.7l1.7-2.7h5.8L16.6 7h2.7a2.1 2.1 0 0 1 2.1 2.1v8.7a2.1 2.1 0 0 1-2.1 2.1H4.7a2.1 2.1 0 0 1-2.1-2.1V9.1A2.1 2.1 0 0 1 4.7 7Z${circlePath(12, 13.2, 3.7)}`,
  },
  note: { path: `M9 17.8V5.5l11.3-2.2v12.3${circlePath(6.2, 17.8, 2.8)}${circlePath(17.5, 15.6, 2.8)}` },
  inbox: { path: 'M2.8 13.5 5.7 5h12.6l2.9 8.5V19H2.8ZM2.8 13.5h5.4l1.3 2.7h5l1.3-2.7h5.4' },
  people: {
    path: `${circlePath(8.8, 8, 3.8)}M2 19.8c.4-3.7 3-5.8 6.8-5.8s6.4 2.1 6.8 5.8M15.8 4.5a3.7 3.7 0 0 1 0 7M18 14.3c2.2.8 3.6 2.7 4 5.5`,
  },
  person: { path: `${circlePath(12, 7.8, 4.3)}M3.9 20.6c.6-4.3 3.7-6.5 8.1-6.5s7.5 2.2 8.1 6.5` },
  grid: { path: `${box(3.3, 3.3, 17.4, 17.4, 1)}M9.1 3.3v17.4M14.9 3.3v17.4M3.3 9.1h17.4M3.3 14.9h17.4` },
  tagged: {
    path: `M5.6 5h3.7L12 2.3 14.7 5h3.7a2.1 2.1 0 0 1 2.1 2.1v12.3a2.1 2.1 0 0 1-2.1 2.1H5.6a2.1 2.1 0 0 1-2.1-2.1V7.1A2.1 2.1 0 0 1 5.6 5Z${circlePath(12, 11.2, 2.7)}M6.9 21.3c.4-3.1 2.2-4.6 5.1-4.6s4.7 1.5 5.1 4.6`,
  },
} as const satisfies Readonly<Record<string, Outline>>

export type PreviewGlyphName = keyof typeof previewGlyphs

export function PreviewGlyph({ name }: { readonly name: PreviewGlyphName }) {
  // This one comes from the icon library, so it leaves before the table is read. It still needs
  // its entry there, because `PreviewGlyphName` is made of the table's keys.
  if (name === 'close') return <XIcon className="wvq-glyph" weight="bold" aria-hidden="true" />
  // The annotation is needed: entries without `filled` lack that property in their exact types,
  // and taking it out of them would not compile.
  const { path, filled }: Outline = previewGlyphs[name]
  return (
    <svg className={filled ? 'wvq-glyph wvq-filled' : 'wvq-glyph'} viewBox="0 0 24 24" aria-hidden="true">
      <path d={path} />
    </svg>
  )
}
