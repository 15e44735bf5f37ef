/*
 * Builds one complete style out of literals, so that a test starts from known values. Small
 * builders supply the defaults, and the exported object at the end puts their results together.
 * Nothing ties the parts to each other at run time: hex values, swatch ids such as `tide.700`,
 * font families and effect indexes are written out wherever they are needed, so a change to one
 * has to be carried to the others by hand.
 */
import type { CtaVariant, StyleDocument, StyleEffect, StyleLogo, Swatch, TextStyle } from 'renderer/bridge'

// A small whole style for tests: two schemes, one of everything that can be edited.

const swatch = (ramp: string, step: string, hex: string, ...roles: Swatch['roles']): Swatch => ({
  id: step ? `${ramp}.${step}` : ramp,
  ramp,
  step,
  name: step ? `${ramp} ${step}` : ramp,
  hex,
  roles,
  semanticRoles: [],
  found: null,
  provisional: false,
})

/**
 * `fields` is spread last, so it wins over the defaults, and a key passed as undefined overwrites
 * its default too. Font and family are independent: `font: 'display'` alone would leave the family
 * at DM Sans, which is why the display and heading styles pass both.
 */
export const sampleTextStyle = (id: string, fields: Partial<TextStyle> = {}): TextStyle => ({
  id,
  stated: true,
  font: 'body',
  family: 'DM Sans',
  weight: null,
  shownWeight: null,
  italic: null,
  case: null,
  tracking: null,
  lineHeight: null,
  ratio: null,
  size: null,
  fluid: false,
  paragraphSpacing: null,
  color: null,
  colorRef: null,
  highlight: null,
  ...fields,
})

/**
 * The path doubles as the name unless `fields` has one. `readableOn` gets no default, so it is
 * absent, not empty, on a logo that doesn't pass it.
 */
const sampleLogo = (file: string, fields: Partial<StyleLogo> = {}): StyleLogo => ({
  file,
  name: file,
  kind: 'combination',
  primary: false,
  backgrounds: [],
  mono: false,
  currentColor: false,
  ink: false,
  size: null,
  clearSpace: null,
  minSize: null,
  usage: '',
  generated: false,
  ...fields,
})

/**
 * The index is given by hand and here equals the effect's place in its own list, starting again at
 * 0 for each list. Values and their `css` are separate too: the heading states 600 in both.
 */
const effect = (index: number, kind: StyleEffect['kind'], fields: Partial<StyleEffect>): StyleEffect => ({
  index,
  kind,
  name: kind,
  source: null,
  appliesTo: [],
  usedIn: [],
  ...fields,
})

/**
 * The refs stay null, so these colours are bare hex values that don't follow a swatch when it
 * changes.
 */
const ctaColors = (ground: string | null, label: string) => ({
  ground,
  groundRef: null,
  groundAlpha: 1,
  label,
  labelRef: null,
  border: null,
  borderRef: null,
  borderAlpha: 1,
  shadow: null,
  shadowAlpha: null,
  underline: null,
  underlineRef: null,
})

/**
 * A fill has a ground and no border; an outline has a null ground and a border of 0.1. The fill's
 * grounds repeat the accent of each scheme, #17616b in light and #f2a03d in dark.
 */
const cta = (style: CtaVariant['style']): CtaVariant => ({
  style,
  shape: 'rounded',
  radius: 0.35,
  borderWidth: style === 'outline' ? 0.1 : 0,
  padding: { x: 1.2, y: 0.6 },
  role: 'body',
  font: 'body',
  family: 'DM Sans',
  weight: 600,
  ratio: 1,
  lineHeight: 1.2,
  tracking: null,
  case: null,
  own: { weight: true, size: false, case: false, tracking: false, lineHeight: false },
  decoration: null,
  gradient: null,
  shadow: null,
  icon: null,
  provisional: true,
  source: null,
  found: null,
  colors: {
    light: ctaColors(style === 'fill' ? '#17616b' : null, '#ffffff'),
    dark: ctaColors(style === 'fill' ? '#f2a03d' : null, '#0e2b3a'),
  },
})

/**
 * The first colour becomes the key, `tide.700` for tide, so `colors` must not be empty: the `!`
 * only quiets the type check and the key would be undefined.
 */
const family = (ramp: string, tier: 'main' | 'accent' | 'available', colors: readonly string[]) => ({
  id: ramp,
  key: colors[0]!,
  colors,
  tier,
  note: null,
  roleNote: '',
  ramp,
  rampName: ramp,
  name: `${ramp} colours`,
})

/**
 * Both schemes point at this same array, so changing it through one changes the other. Its colours
 * are ids of swatches below.
 */
const families = [
  family('tide', 'main', ['tide.700', 'tide.200']),
  family('sun', 'accent', ['sun']),
  family('ink', 'available', ['ink']),
]

/**
 * A single shared object: a test that changes it in place changes it for whoever else imports it,
 * so copy it first. `generalHighlight: 0` matches the index of the colour highlight. Weight 600 is
 * covered in two ways: the heading's lies within the Fraunces range of 250 to 650, while the
 * buttons' has no DM Sans file of its own, only 400 and 700.
 */
export const sampleStyle: StyleDocument = {
  swatches: [
    swatch('tide', '700', '#17616b', { scheme: 'light', role: 'accent' }),
    swatch('tide', '200', '#bfe0dc'),
    swatch('sun', '', '#f2a03d', { scheme: 'dark', role: 'accent' }),
    swatch('ink', '', '#0e2b3a', { scheme: 'light', role: 'foreground' }, { scheme: 'dark', role: 'background' }),
  ],
  schemes: [
    { id: 'light', colors: { background: '#f6f1e7', foreground: '#0e2b3a', accent: '#17616b' } },
    { id: 'dark', colors: { background: '#0e2b3a', foreground: '#f6f1e7', accent: '#f2a03d' }, requested: true },
  ],
  colorUse: { light: families, dark: families },
  colorUseStated: [],
  textStyles: [
    sampleTextStyle('display', { font: 'display', family: 'Fraunces', ratio: 4, colorRef: 'ink', color: '#0e2b3a' }),
    sampleTextStyle('heading', {
      font: 'display',
      family: 'Fraunces',
      ratio: 2,
      effects: [effect(0, 'weight', { weight: 600, css: { 'font-weight': '600' } })],
    }),
    sampleTextStyle('body', {
      ratio: 1,
      size: 16,
      details: {
        link: { color: null, underline: true, offset: null, thickness: null, weight: null },
        list: { marker: '•', color: null, indent: null, gap: null },
        surface: { kind: 'pill', fill: null, border: null, borderWidth: 0, radius: 1, padding: { x: 0.6, y: 0.2 } },
      },
    }),
    sampleTextStyle('eyebrow', { ratio: 0.8 }),
  ],
  fonts: [
    {
      face: 'display',
      family: 'Fraunces',
      files: [{ file: 'fonts/fraunces.woff2', weight: null, style: 'normal', range: [250, 650] }],
      missing: false,
      localDesigns: false,
    },
    {
      face: 'body',
      family: 'DM Sans',
      files: [
        { file: 'fonts/dm-sans-400.woff2', weight: 400, style: 'normal' },
        { file: 'fonts/dm-sans-700.woff2', weight: 700, style: 'normal' },
      ],
      catalogue: { weights: [400, 500, 700], italics: true },
      missing: false,
      localDesigns: false,
    },
  ],
  missingFonts: [],
  logo: {
    logos: [
      sampleLogo('logos/main.svg', { primary: true, backgrounds: ['light'], readableOn: ['light'] }),
      sampleLogo('logos/light.svg', { readableOn: ['dark'] }),
    ],
  },
  graphics: [
    {
      index: 0,
      kind: 'gradient',
      name: 'Evening',
      files: [],
      stops: ['#17616b', '#f2a03d'],
      angle: 180,
      fit: null,
      uses: [],
      source: null,
      found: null,
      mono: false,
      ink: false,
      colorRole: null,
      scale: null,
      size: null,
    },
  ],
  imagery: {
    images: [{ index: 0, file: 'images/sea.jpg', role: null, generated: false }],
    description: 'Still water.',
    shapes: [],
    subjects: { show: ['Water', 'night '], avoid: [] },
    style: { show: [], avoid: [] },
  },
  highlights: [
    effect(0, 'color', { color: '#17616b', colorRef: 'tide.700', css: { color: '#17616b' } }),
    effect(1, 'twoTone', {
      tones: {
        light: { lead: '#17616b', leadRef: null, rest: '#0e2b3a', restRef: null },
        dark: { lead: '#f2a03d', leadRef: null, rest: '#f6f1e7', restRef: null },
      },
    }),
  ],
  generalHighlight: 0,
  cta: { primary: cta('fill'), secondary: cta('outline') },
  ctaIcons: [],
  pairings: [],
  pairingsStated: false,
  notes: { logo: 'To the right.' },
  gaps: [],
  strokes: [],
}
