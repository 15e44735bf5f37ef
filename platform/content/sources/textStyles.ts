import type { AssetDefinition, AssetProperty, FontWeight } from 'editor-kit/module'
import { addressIn, type ContentSource, label } from '../ContentSource'
import { typefaceNamed } from '../typefaces'

const stylesId = 'zv.zelvan.text.styles'
const curvesId = 'zv.zelvan.text.curves'

type Values = Readonly<Record<string, unknown>>

const rgb = (hex: string, a = 1) => {
  const channel = (start: number) => Number.parseInt(hex.slice(start, start + 2), 16) / 255
  return { r: channel(1), g: channel(3), b: channel(5), a }
}

function typeOf(value: unknown): AssetProperty['type'] {
  if (typeof value === 'boolean') return 'Boolean'
  if (typeof value === 'number') return 'Float'
  return typeof value === 'object' ? 'Color' : 'Enum'
}

const listed = (values: Values): AssetProperty[] =>
  Object.entries(values).map(([property, value]) => ({ property, type: typeOf(value), value }))

interface StyledText {
  readonly name: string
  readonly label: AssetDefinition['label']
  readonly family: string
  readonly weight?: FontWeight
  readonly style?: 'italic'
  readonly values: Values
}

const asset = (source: string, { name, family, weight, style, values, ...text }: StyledText): AssetDefinition => ({
  id: `${source}.${name}`,
  label: text.label,
  meta: { blockType: '//zv.zelvan.ozm/text', thumbUri: addressIn(source, `thumbnails/${name}.webp`) },
  payload: {
    typeface: typefaceNamed(family),
    fontWeight: weight ?? 'normal',
    fontStyle: style ?? 'normal',
    properties: listed({ 'text/fontSize': 110, ...values }),
  },
})

const shadow = (hex: string, x: number, y: number, blur: number, alpha = 1): Values => ({
  'dropShadow/enabled': true,
  'dropShadow/color': rgb(hex, alpha),
  'dropShadow/offset/x': x,
  'dropShadow/offset/y': y,
  'dropShadow/blurRadius/x': blur,
  'dropShadow/blurRadius/y': blur,
})
const outline = (hex: string, width: number, position = 'Outer'): Values => ({
  'stroke/enabled': true,
  'stroke/color': rgb(hex),
  'stroke/width': width,
  'stroke/position': position,
  'stroke/cornerGeometry': 'Round',
})
const ground = (hex: string, across: number, along: number, radius: number): Values => ({
  'backgroundColor/enabled': true,
  'backgroundColor/color': rgb(hex),
  'backgroundColor/paddingLeft': along,
  'backgroundColor/paddingRight': along,
  'backgroundColor/paddingTop': across,
  'backgroundColor/paddingBottom': across,
  'backgroundColor/cornerRadius': radius,
})
const color = (hex: string): Values => ({ 'fill/solid/color': rgb(hex) })

export const textStyles: ContentSource = {
  id: stylesId,
  assets: [
    {
      name: 'block-shadow',
      label: label('Pop', 'Knall'),
      family: 'Bricolage Grotesque',
      weight: 'extraBold' as const,
      values: { ...color('#ff5a36'), ...shadow('#1c1b2e', 7, 7, 0), 'text/letterSpacing': -0.03 },
    },
    {
      name: 'neon',
      label: label('Neon', 'Neon'),
      family: 'Caveat',
      weight: 'bold' as const,
      values: { ...color('#fff2fb'), ...shadow('#ff2ea6', 0, 0, 34), ...outline('#ff7ccb', 2), 'text/fontSize': 140 },
    },
    {
      name: 'sticker',
      label: label('Cut out', 'Ausgeschnitten'),
      family: 'DM Sans',
      weight: 'bold' as const,
      values: { ...color('#2b59ff'), ...outline('#ffffff', 14), ...shadow('#101828', 0, 6, 18, 0.35) },
    },
    {
      name: 'marker',
      label: label('Marked', 'Markiert'),
      family: 'DM Sans',
      weight: 'bold' as const,
      values: { ...color('#17181c'), ...ground('#ffe14d', 4, 18, 4), 'text/fontSize': 84 },
    },
    {
      name: 'badge',
      label: label('New in', 'Neu da'),
      family: 'Inter',
      weight: 'bold' as const,
      values: { ...color('#ffffff'), ...ground('#0e7a5f', 12, 28, 52), 'text/fontSize': 64 },
    },
    {
      name: 'hollow',
      label: label('Outline', 'Kontur'),
      family: 'Bebas Neue',
      values: { 'fill/enabled': false, ...outline('#17181c', 4, 'Center'), 'text/fontSize': 170 },
    },
    {
      name: 'poster',
      label: label('Tonight', 'Heute Abend'),
      family: 'Bebas Neue',
      values: { ...color('#c8201f'), 'text/fontSize': 190, 'text/lineHeight': 0.9, 'text/letterSpacing': -0.01 },
    },
    {
      name: 'editorial',
      label: label('Slowly', 'In Ruhe'),
      family: 'Instrument Serif',
      style: 'italic' as const,
      values: { ...color('#5a3d2b'), 'text/fontSize': 150, 'text/letterSpacing': -0.03 },
    },
  ].map((style) => asset(stylesId, style)),
}

/** Curves as SVG path data in a box of 100; a text stretches its curve to its own width. */
const curves: readonly (StyledText & { readonly path: string })[] = [
  {
    name: 'arch',
    label: label('Over the arch', 'Über den Bogen'),
    family: 'Bricolage Grotesque',
    weight: 'extraBold',
    values: color('#2b59ff'),
    path: 'M0 50C15 15 85 15 100 50',
  },
  {
    name: 'valley',
    label: label('Through the valley', 'Durch das Tal'),
    family: 'Fraunces',
    weight: 'semiBold',
    values: color('#0e7a5f'),
    path: 'M0 20C15 55 85 55 100 20',
  },
  {
    name: 'circle',
    label: label('Round and round and round ', 'Immer wieder im Kreis herum '),
    family: 'JetBrains Mono',
    weight: 'bold',
    values: { ...color('#17181c'), 'text/fontSize': 64 },
    path: 'M50 0A50 50 0 1 1 49.9 0Z',
  },
  {
    name: 'wave',
    label: label('On the next wave', 'Auf der nächsten Welle'),
    family: 'Caveat',
    weight: 'bold',
    values: { ...color('#0077b6'), 'text/fontSize': 120 },
    path: 'M0 12C16 0 34 0 50 10S84 20 100 8',
  },
  {
    name: 'rise',
    label: label('Up and away', 'Auf und davon'),
    family: 'DM Sans',
    weight: 'bold',
    values: color('#ff5a36'),
    path: 'M0 60C40 58 70 40 100 0',
  },
  {
    name: 'smile',
    label: label('Made with a smile', 'Mit einem Lächeln'),
    family: 'Instrument Serif',
    style: 'italic',
    values: color('#8a2be2'),
    path: 'M0 0A50 46 0 0 0 100 0',
  },
]

export const textCurves: ContentSource = {
  id: curvesId,
  assets: curves.map(({ path, ...style }) => {
    const made = asset(curvesId, style)
    return { ...made, payload: { ...made.payload, textPath: path } }
  }),
}
