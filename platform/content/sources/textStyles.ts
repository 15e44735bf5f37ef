/*
 * Lists ready-made text looks in two sources: straight texts with colour, shadow, outline or
 * background, and texts that run along a curve. Both pass their descriptions through styledText,
 * which adds the typeface and a default size. The curved ones then get their path added to the
 * payload. Names have to be unique within a source, as they make up the id and the thumbnail's
 * file name.
 */
import { type ContentSource, label } from '../ContentSource'
import { color, ground, outline, type StyledText, shadow, styledText } from './styledText'

const stylesId = 'zv.zelvan.text.styles'
const curvesId = 'zv.zelvan.text.curves'

/**
 * The order within values matters only where two parts set the same path; then the later one wins.
 * Sizes given here replace the default of 110, as neon does with 140. The weights and the italic
 * style need as const because map is called on a bare array: without it they would widen to string
 * and no longer fit StyledText. The curves below have a declared type and do without.
 */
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
  ].map((style) => styledText(stylesId, style)),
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

/**
 * The circle ends at 49.9 and not at its start of 50, because SVG leaves out an arc whose two ends
 * are the same; Z closes the tiny gap.
 */
export const textCurves: ContentSource = {
  id: curvesId,
  assets: curves.map(({ path, ...style }) => {
    const made = styledText(curvesId, style)
    // The payload is spread once more because the new one replaces the old as a whole; without
    // that, typeface and properties would be lost.
    return { ...made, payload: { ...made.payload, textPath: path } }
  }),
}
