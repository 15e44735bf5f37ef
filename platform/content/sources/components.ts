/*
 * Holds the ready-made text components twice over: as lists of parts with exact places, sizes and
 * fonts, and as a content source that names a file and a thumbnail for each. The parts are what
 * makeComponent turns into blocks, while the source carries none of them. Both come from the one
 * list, so the name of a component links its parts to its addresses.
 */
import type { FontWeight } from 'editor-kit/module'
import { addressIn, type ContentAsset, type ContentSource, label } from '../ContentSource'

/**
 * Stands before each component's name in its asset id and also leads to the addresses of its
 * files.
 */
const id = 'zv.zelvan.text.components'

/** A text or a shape in a component. Lengths are pixels. */
export type ComponentPart = {
  /**
   * Distances from the component's own upper left corner, which lies at 0, 0; makePart passes them
   * on unchanged as the block's position.
   */
  readonly x: number
  readonly y: number
  /**
   * For a text this is the width in which its lines wrap.
   */
  readonly width: number
  /**
   * Shapes fall back to their width when this is absent. Texts grow with their lines and ignore
   * it.
   */
  readonly height?: number
  readonly color: string
} & (
  | { readonly kind: 'rect'; readonly radius?: number }
  | { readonly kind: 'circle' }
  | {
      /**
       * The kind decides which further fields exist: radius belongs to a rect, and the font fields
       * belong to a text. A circle adds none.
       */
      readonly kind: 'text'
      readonly text: string
      readonly family: string
      /**
       * Absent means normal, as does an absent style.
       */
      readonly weight?: FontWeight
      readonly style?: 'italic'
      readonly size: number
      readonly align?: 'Left' | 'Center' | 'Right'
      readonly letterSpacing?: number
      /**
       * A factor of the font size; makeText takes 1.2 when it is absent.
       */
      readonly lineHeight?: number
      readonly case?: 'Uppercase'
    }
)

/**
 * The name is part of ids and file names, whereas the label is what people read in English or
 * German.
 */
interface Component {
  readonly name: string
  readonly label: ContentAsset['label']
  readonly parts: readonly ComponentPart[]
}

const ink = '#17181c'

/**
 * Parts are made in the order listed, so backgrounds such as the circle of price come before the
 * texts on them. Places are fixed numbers and nothing moves when a text grows: in opening, the
 * title starts at 46 and takes 128 × 1, ending at 174, and the bar follows at 196. A title that
 * wrapped to a second line would run over it. In price, the texts are centred on the circle by
 * hand: 30 + 300 / 2 and 20 + 320 / 2 both give 180, half of 360.
 */
export const components: readonly Component[] = [
  {
    name: 'opening',
    label: label('Opening', 'Eröffnung'),
    parts: [
      {
        kind: 'text',
        text: 'Friday, 8 pm',
        family: 'JetBrains Mono',
        weight: 'bold',
        size: 30,
        letterSpacing: 0.04,
        case: 'Uppercase',
        color: '#ff5a36',
        x: 0,
        y: 0,
        width: 700,
      },
      {
        kind: 'text',
        text: 'Open house',
        family: 'Bricolage Grotesque',
        weight: 'extraBold',
        size: 128,
        letterSpacing: -0.04,
        lineHeight: 1,
        color: ink,
        x: 0,
        y: 46,
        width: 760,
      },
      { kind: 'rect', x: 0, y: 196, width: 120, height: 12, radius: 6, color: '#ff5a36' },
    ],
  },
  {
    name: 'quote',
    label: label('Quote', 'Zitat'),
    parts: [
      {
        kind: 'text',
        text: '“',
        family: 'Instrument Serif',
        size: 260,
        lineHeight: 1,
        color: '#f59a8b',
        x: 0,
        y: 0,
        width: 140,
      },
      {
        kind: 'text',
        text: 'Good things are made slowly.',
        family: 'Instrument Serif',
        style: 'italic',
        size: 84,
        lineHeight: 1.08,
        color: ink,
        x: 0,
        y: 130,
        width: 620,
      },
      {
        kind: 'text',
        text: 'Ana Ruiz, baker',
        family: 'DM Sans',
        size: 28,
        color: '#6b7280',
        x: 0,
        y: 334,
        width: 620,
      },
    ],
  },
  {
    name: 'number',
    label: label('Number', 'Zahl'),
    parts: [
      {
        kind: 'text',
        text: '87%',
        family: 'Inter',
        weight: 'extraBold',
        size: 220,
        letterSpacing: -0.06,
        lineHeight: 1,
        color: '#2347d9',
        x: 0,
        y: 0,
        width: 560,
      },
      {
        kind: 'text',
        text: 'of our guests come back within a year',
        family: 'Inter',
        weight: 'medium',
        size: 38,
        lineHeight: 1.25,
        color: ink,
        x: 8,
        y: 232,
        width: 480,
      },
    ],
  },
  {
    name: 'price',
    label: label('Price', 'Preis'),
    parts: [
      { kind: 'circle', x: 0, y: 0, width: 360, height: 360, color: '#ffc629' },
      {
        kind: 'text',
        text: 'only',
        family: 'Caveat',
        weight: 'bold',
        size: 64,
        align: 'Center',
        color: ink,
        x: 30,
        y: 62,
        width: 300,
      },
      {
        kind: 'text',
        text: '12.90',
        family: 'Bebas Neue',
        size: 150,
        lineHeight: 1,
        align: 'Center',
        color: ink,
        x: 20,
        y: 134,
        width: 320,
      },
    ],
  },
  {
    name: 'name-plate',
    label: label('Name plate', 'Bauchbinde'),
    parts: [
      { kind: 'rect', x: 0, y: 0, width: 620, height: 150, radius: 16, color: ink },
      { kind: 'rect', x: 0, y: 0, width: 14, height: 150, radius: 7, color: '#34b26a' },
      {
        kind: 'text',
        text: 'Mika Lind',
        family: 'DM Sans',
        weight: 'bold',
        size: 52,
        lineHeight: 1.1,
        color: '#ffffff',
        x: 48,
        y: 26,
        width: 540,
      },
      {
        kind: 'text',
        text: 'Garden designer',
        family: 'DM Sans',
        size: 30,
        lineHeight: 1.2,
        color: '#c9f2dc',
        x: 48,
        y: 88,
        width: 540,
      },
    ],
  },
  {
    name: 'chapter',
    label: label('Chapter', 'Kapitel'),
    parts: [
      {
        kind: 'text',
        text: '02',
        family: 'Fraunces',
        weight: 'extraBold',
        size: 150,
        lineHeight: 1,
        color: '#0e7a5f',
        x: 0,
        y: 0,
        width: 230,
      },
      { kind: 'rect', x: 250, y: 18, width: 4, height: 132, color: '#0e7a5f' },
      {
        kind: 'text',
        text: 'What the river tells',
        family: 'Fraunces',
        weight: 'semiBold',
        size: 58,
        lineHeight: 1.12,
        color: ink,
        x: 284,
        y: 16,
        width: 380,
      },
    ],
  },
]

/**
 * The block type says group because makeComponent joins the parts into one. For quote, the asset
 * points to quote.ozm and thumbnails/quote.webp below this source's address.
 */
export const textComponents: ContentSource = {
  id,
  assets: components.map(({ name, ...component }) => ({
    id: `${id}.${name}`,
    label: component.label,
    meta: {
      blockType: '//zv.zelvan.ozm/group',
      uri: addressIn(id, `${name}.ozm`),
      thumbUri: addressIn(id, `thumbnails/${name}.webp`),
    },
  })),
}
