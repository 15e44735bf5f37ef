/*
 * Builds the sample styles, each a document together with the text of the drawings that it names.
 * One builder writes out a rich style by hand, the other derives a small one from a few colours, a
 * typeface and a symbol. Both lay their own parts over one shared empty document and leave
 * swatches, families, fonts and sizes to the helpers in styleParts.ts. Documents name files only
 * by path, so a logo, graphic or image path needs an entry under the same path in the drawings.
 * Font files have none there, because keepStyleFiles.ts copies them from the host's typefaces.
 */
import type { FontRequest, StyleDocument, StyleEffect } from 'renderer/bridge'
import { emptyStyle } from '../../channels/emptyStyle'
import type { Face } from '../../design/typefaces'
import { drawnEffect } from '../../styles/edits/drawEffect'
import * as draw from './drawings'
import { bathHousePictures } from './pictures'
import { button, familiesOf, logo, openFont, type Ramp, swatchesOf, textStyle, withSizes } from './styleParts'

/**
 * What keepStyleFiles.ts needs to fill a style's folder is the last two fields; the document's
 * `fonts` and the drawings' keys both hold paths relative to that folder.
 */
export interface SampleStyle {
  /**
   * Must differ between samples, because the store is asked for a style's folder by this id.
   */
  readonly id: string
  readonly name: string
  /**
   * Left out for a style that belongs to no pack; among the samples, Orchard Press alone sets it.
   */
  readonly pack?: string
  readonly document: StyleDocument
  /** Drawings by their path in the style. */
  readonly drawings: Readonly<Record<string, string>>
}

/**
 * Made once when the module loads and shared by all the samples. Kite Club hands it out as it is,
 * so it must not be changed in place.
 */
const empty = emptyStyle('').document
/**
 * Used for the lettering of Tidewater's logos only. The document's text styles name the family,
 * weight and tracking themselves, so a change here does not reach them.
 */
const fraunces: Face = { family: 'Fraunces', weight: 600, tracking: -0.01 }
/**
 * Shared by Molen Bakery and Northline Trams. In a small style the weight also picks the one
 * display font file, here `fonts/bricolage-grotesque-700.ttf`.
 */
const bricolage: Face = { family: 'Bricolage Grotesque', weight: 700, tracking: -0.02 }

/** A bath house by the sea: everything that a style can hold. */
function tidewater(): SampleStyle {
  // The same strings go into ramps, schemes, logos, buttons and drawings. Swatches find their
  // roles by comparing these strings exactly, so a scheme colour has to be spelt just as its shade
  // is, including upper and lower case.
  const [deep, foam, sun, sand, ink] = ['#17616b', '#bfe0dc', '#f2a03d', '#f6f1e7', '#0e2b3a']
  // The order matters twice: colour families come out in it, and a scheme role goes to the first
  // shade with its colour. Within a ramp the first shade becomes the family's key, so Tide is
  // represented by 700. An empty step marks a family of one colour, whose swatch bears the
  // family's name alone.
  const ramps: readonly Ramp[] = [
    {
      id: 'tide',
      name: 'Tide',
      tier: 'main',
      roleNote: 'Large areas and headlines',
      shades: [
        ['700', deep],
        ['400', '#4f9da3'],
        ['200', foam],
      ],
    },
    {
      id: 'sand',
      name: 'Sand',
      tier: 'supporting',
      roleNote: 'Grounds that carry text',
      shades: [
        ['100', sand],
        ['300', '#e2d6be'],
      ],
    },
    { id: 'sun', name: 'Low sun', tier: 'accent', roleNote: 'One small thing on a page', shades: [['', sun]] },
    { id: 'ink', name: 'Night water', tier: 'available', roleNote: 'Text', shades: [['', ink]] },
  ]
  // Each of these values is also a shade above, so every role lands on a swatch. Sand 300 takes
  // two of them, muted and border.
  const light = { background: sand, foreground: ink, muted: '#e2d6be', accent: deep, border: '#e2d6be' }
  // Tide 700 is muted and border here and accent in the light scheme, so its swatch ends up with
  // three roles.
  const dark = { background: ink, foreground: sand, muted: deep, accent: sun, border: deep }
  // The keys become the scheme names in the swatches' roles, so they have to equal the ids listed
  // under the document's `schemes`.
  const schemes = { light, dark }
  // Four requests in four different states, each with the fields that go with its state: `match`
  // on the matched one, `weights` on the uploaded one, `designs` on the installed one. None of
  // these families stands in the document's `fonts`, so no file is copied for them.
  const missingFonts: readonly FontRequest[] = [
    { family: 'Harbour Script', state: 'missing', usedFor: ['Signatures'] },
    { family: 'Tideline Grotesk', state: 'match', match: 'DM Sans', usedFor: ['Captions'], download: 'the foundry' },
    { family: 'Saltworks', state: 'uploaded', usedFor: ['Prices'], weights: { missing: [700], have: [400] } },
    { family: 'Pierhead', state: 'installed', usedFor: ['Signs'], designs: true },
  ]
  // Describes the effect before it is drawn. It becomes the first entry of the highlights, at
  // place 0, and the heading's `highlight` and the document's `generalHighlight` hold 0 as well.
  const marker: StyleEffect = {
    index: 0,
    name: 'Sun stroke',
    source: 'guidelines.pdf, page 15',
    found: 9,
    kind: 'color',
    appliesTo: [],
    usedIn: [],
  }
  // Kept apart from the returned style because drawing the highlight takes the document as input;
  // the highlights are added afterwards. The empty document is spread first so that the parts
  // below win. Sizes follow from the body's 17: display is 4 × 17 = 68, heading 34, eyebrow 13.6,
  // lead 23.8 and small 14.45. Each graphic's `index` equals its place in the list, and each
  // pairing has one gap fewer than it has items. The gradient names no file, since its stops and
  // angle describe it whole.
  const document: StyleDocument = {
    ...empty,
    source: 'guidelines.pdf',
    swatches: swatchesOf(ramps, schemes),
    schemes: [
      { id: 'light', colors: light },
      { id: 'dark', colors: dark, requested: true },
    ],
    colorUse: { light: familiesOf(ramps), dark: familiesOf(ramps) },
    fonts: [openFont('display', 'Fraunces', [400, 600]), openFont('body', 'DM Sans', [400, 600])],
    missingFonts,
    textStyles: withSizes([
      textStyle('display', {
        font: 'display',
        family: 'Fraunces',
        weight: 600,
        ratio: 4,
        lineHeight: 1.02,
        tracking: -0.02,
      }),
      textStyle('heading', {
        font: 'display',
        family: 'Fraunces',
        weight: 600,
        ratio: 2,
        lineHeight: 1.12,
        highlight: 0,
      }),
      textStyle('eyebrow', {
        font: 'body',
        family: 'DM Sans',
        weight: 600,
        ratio: 0.8,
        tracking: 0.12,
        case: 'uppercase',
      }),
      textStyle('lead', { font: 'body', family: 'DM Sans', weight: 400, ratio: 1.4, lineHeight: 1.4 }),
      textStyle('body', { font: 'body', family: 'DM Sans', weight: 400, ratio: 1, size: 17, lineHeight: 1.5 }),
      textStyle('small', { font: 'body', family: 'DM Sans', weight: 400, ratio: 0.85 }),
    ]),
    logo: {
      logos: [
        logo({
          file: 'logos/tidewater.svg',
          name: 'Tidewater',
          kind: 'combination',
          primary: true,
          backgrounds: ['light'],
          readableOn: ['light'],
          colors: [ink, deep],
          usage: 'Wherever there is room for the name',
        }),
        logo({
          file: 'logos/tidewater-light.svg',
          name: 'Tidewater, light',
          kind: 'combination',
          backgrounds: ['dark'],
          readableOn: ['dark'],
          colors: [sand, sun],
          usage: 'On night water and pictures',
        }),
        logo({
          file: 'logos/waves.svg',
          name: 'Waves',
          kind: 'symbol',
          backgrounds: [],
          colors: [deep],
          usage: 'Small and round places',
          mono: false,
        }),
      ],
      aspect: null,
    },
    graphics: [
      {
        index: 0,
        kind: 'icons',
        name: 'House signs',
        files: Object.keys(draw.icons).map((name) => `graphics/${name}.svg`),
        fit: null,
        uses: ['Signs', 'Lists'],
        source: 'guidelines.pdf, page 24',
        found: 3,
        mono: true,
        ink: true,
        colorRole: 'foreground',
        scale: null,
        size: null,
      },
      {
        index: 1,
        kind: 'pattern',
        name: 'Swell',
        files: ['graphics/swell.svg'],
        fit: 'repeat',
        uses: ['Wrapping', 'Backs of cards'],
        source: 'guidelines.pdf, page 22',
        found: 5,
        mono: true,
        ink: false,
        colorRole: null,
        scale: 1,
        size: null,
      },
      {
        index: 2,
        kind: 'shape',
        name: 'Drop',
        files: ['graphics/drop.svg'],
        fit: 'single',
        uses: ['Behind numbers'],
        source: 'guidelines.pdf, page 23',
        found: 2,
        mono: true,
        ink: false,
        colorRole: 'accent',
        scale: null,
        size: 2.5,
      },
      {
        index: 3,
        kind: 'texture',
        name: 'Sand',
        files: ['graphics/sand.svg'],
        fit: 'repeat',
        uses: ['Paper'],
        source: 'guidelines.pdf, page 23',
        found: 2,
        mono: true,
        ink: false,
        colorRole: null,
        scale: 1,
        size: null,
      },
      {
        index: 4,
        kind: 'gradient',
        name: 'Evening',
        files: [],
        stops: [deep, '#4f9da3', sun],
        angle: 180,
        fit: null,
        uses: ['Posters'],
        source: 'guidelines.pdf, page 13',
        found: 4,
        mono: false,
        ink: false,
        colorRole: null,
        scale: null,
        size: null,
      },
    ],
    imagery: {
      images: bathHousePictures.map(({ file, role }, index) => ({
        index,
        file,
        role,
        source: 'guidelines.pdf, page 26',
        generated: false,
      })),
      description: 'Still water, low light, round things that float. No faces.',
      shapes: [],
      corners: 'rounded',
      subjects: { show: ['Water', 'Steam', 'Towels'], avoid: ['Crowds', 'Sports'] },
      style: { show: ['Low sun', 'Long shadows'], avoid: ['Flash', 'Filters'] },
    },
    generalHighlight: 0,
    cta: {
      primary: button('fill', 'DM Sans', { light: deep, dark: sun }),
      secondary: button('outline', 'DM Sans', { light: deep, dark: sand }),
    },
    ctaIcons: [
      ...empty.ctaIcons,
      { id: 'drop', label: 'Drop', path: 'M12 3c4 5 6 8 6 11a6 6 0 0 1-12 0c0-3 2-6 6-11z', evenOdd: false },
    ],
    pairings: [
      {
        id: 'opening',
        tier: 'main',
        name: 'Opening',
        items: [{ role: 'eyebrow' }, { role: 'display' }, { role: 'lead' }, { cta: 'both' }],
        gaps: [1, 1.4, 2],
        align: 'left',
      },
      {
        id: 'card',
        tier: 'content',
        name: 'Card',
        items: [{ role: 'heading' }, { role: 'body' }],
        gaps: [0.8],
        align: 'left',
      },
    ],
    pairingsStated: true,
    notes: {
      logo: 'The waves always run to the right.',
      typography: 'Headlines are sentences and end without a full stop.',
    },
  }
  // Needs the finished document, so it can't move above it. The colour `sun` is also the id of a
  // ramp; keep the two spelt alike.
  const highlight = drawnEffect(document, marker, { kind: 'marker', color: 'sun' })
  // The effect's own name is set last, so it stays "Sun stroke" whatever name the drawing step
  // gives. Picture and icon paths come from the same lists as in the document, so additions there
  // need no change here, while logos and the other graphics are paired by hand. Icons are spread
  // last: one called swell, drop or sand would replace the graphic of that name.
  return {
    id: '7a1de0aa-0001-4000-8000-000000000001',
    name: 'Tidewater',
    document: { ...document, highlights: [{ ...highlight, name: marker.name }] },
    drawings: {
      'logos/tidewater.svg': draw.logoWithName(draw.waves(deep, sand), 'Tidewater', fraunces, ink),
      'logos/tidewater-light.svg': draw.logoWithName(draw.waves(sun, ink), 'Tidewater', fraunces, sand),
      'logos/waves.svg': draw.symbolAlone(draw.waves(deep, sand)),
      'graphics/swell.svg': draw.wavePattern(foam),
      'graphics/drop.svg': draw.dropShape(deep),
      'graphics/sand.svg': draw.grain('#c9b48c'),
      ...Object.fromEntries(bathHousePictures.map(({ file, drawing }) => [file, drawing])),
      ...Object.fromEntries(
        Object.entries(draw.icons).map(([name, path]) => [`graphics/${name}.svg`, draw.icon(path)]),
      ),
    },
  }
}

/**
 * Holds just what differs between small styles. DM Sans for body text, a single light scheme, one
 * logo and the lack of a secondary button are fixed in the builder.
 */
interface SmallStyle {
  readonly id: string
  readonly name: string
  readonly pack?: string
  /**
   * Serves the logo's lettering as well as the display and heading styles, and only this one
   * weight of it is supplied as a file.
   */
  readonly face: Face
  /**
   * Finished markup with its colours already in it, so a change to `light` or `ramps` does not
   * recolour it.
   */
  readonly symbol: string
  /**
   * A ramp's tier and a scheme's role are separate matters even where both say accent. In Molen
   * Bakery the accent role falls on Crust 600, of the main tier, while Plum, of the accent tier,
   * has no role.
   */
  readonly ramps: readonly Ramp[]
  /**
   * All five roles are required. A colour that is in no ramp still works in the scheme but shows
   * on no swatch, as with Northline's `#cfd5e3`.
   */
  readonly light: Readonly<Record<'background' | 'foreground' | 'muted' | 'accent' | 'border', string>>
  /**
   * Ids that the document lists as its gaps; left out, the list is empty.
   */
  readonly gaps?: readonly string[]
}

/** Colours, two typefaces and a logo: what most styles begin with. */
function smallStyle({ id, name, pack, face, symbol, ramps, light, gaps = [] }: SmallStyle): SampleStyle {
  // One constant serves as the logo's path and as the drawing's key, so the two can't drift apart.
  // Small styles can share the path because each has a folder of its own.
  const file = 'logos/logo.svg'
  // With a body size of 16, display comes to 3.6 × 16 = 57.6 and heading to 30.4. The light scheme
  // is named in the swatches, the schemes, the colour use and the button, so a second scheme would
  // have to be added to all four.
  return {
    id,
    name,
    pack,
    document: {
      ...empty,
      swatches: swatchesOf(ramps, { light }),
      schemes: [{ id: 'light', colors: light }],
      colorUse: { light: familiesOf(ramps) },
      fonts: [openFont('display', face.family, [face.weight]), openFont('body', 'DM Sans', [400, 600])],
      textStyles: withSizes([
        textStyle('display', {
          font: 'display',
          family: face.family,
          weight: face.weight,
          ratio: 3.6,
          lineHeight: 1.04,
        }),
        textStyle('heading', { font: 'display', family: face.family, weight: face.weight, ratio: 1.9 }),
        textStyle('body', { font: 'body', family: 'DM Sans', weight: 400, ratio: 1, size: 16 }),
      ]),
      logo: {
        logos: [logo({ file, name, kind: 'combination', primary: true, colors: [light.foreground, light.accent] })],
      },
      cta: { primary: button('fill', 'DM Sans', { light: light.accent }), secondary: null },
      gaps: gaps.map((gap) => ({ id: gap })),
    },
    drawings: { [file]: draw.logoWithName(symbol, name, face, light.foreground) },
  }
}

/**
 * Exported together with the id below, so that other code can name the pack and its style without
 * searching the list.
 */
export const samplePackId = 'press.orchard'
export const packStyleId = '7a1de0aa-0003-4000-8000-000000000003'

/**
 * The type promises at least one style, so callers may take the first, Tidewater, without a check.
 * Each call builds the styles anew, apart from Kite Club's shared empty document. Kite Club has no
 * drawings at all and stands for a style that nobody has filled yet.
 */
export const sampleStyles = (): readonly [SampleStyle, ...SampleStyle[]] => [
  tidewater(),
  smallStyle({
    id: '7a1de0aa-0002-4000-8000-000000000002',
    name: 'Molen Bakery',
    face: bricolage,
    symbol: draw.wheat('#c2551d'),
    ramps: [
      {
        id: 'crust',
        name: 'Crust',
        tier: 'main',
        roleNote: 'Signs and bags',
        shades: [
          ['600', '#c2551d'],
          ['300', '#eba86b'],
        ],
      },
      { id: 'flour', name: 'Flour', tier: 'supporting', roleNote: 'Paper', shades: [['', '#fbf4e8']] },
      { id: 'plum', name: 'Plum', tier: 'accent', roleNote: 'Prices', shades: [['', '#6b2f4a']] },
      { id: 'oven', name: 'Oven', tier: 'available', roleNote: 'Text', shades: [['', '#2b1a12']] },
    ],
    light: { background: '#fbf4e8', foreground: '#2b1a12', muted: '#eba86b', accent: '#c2551d', border: '#eba86b' },
    gaps: ['imagery', 'logo.wordmark'],
  }),
  smallStyle({
    id: packStyleId,
    name: 'Orchard Press',
    pack: samplePackId,
    face: { family: 'Instrument Serif', weight: 400, tracking: -0.01 },
    symbol: draw.apple('#3f7a4d', '#f7f3e6'),
    ramps: [
      {
        id: 'leaf',
        name: 'Leaf',
        tier: 'main',
        roleNote: 'Covers',
        shades: [
          ['600', '#3f7a4d'],
          ['300', '#a9c7a0'],
        ],
      },
      { id: 'paper', name: 'Paper', tier: 'supporting', roleNote: 'Pages', shades: [['', '#f7f3e6']] },
      { id: 'russet', name: 'Russet', tier: 'accent', roleNote: 'Marks and dates', shades: [['', '#c9472b']] },
      { id: 'type', name: 'Type', tier: 'available', roleNote: 'Text', shades: [['', '#1f2a1f']] },
    ],
    light: { background: '#f7f3e6', foreground: '#1f2a1f', muted: '#a9c7a0', accent: '#3f7a4d', border: '#a9c7a0' },
  }),
  { id: '7a1de0aa-0004-4000-8000-000000000004', name: 'Kite Club', document: empty, drawings: {} },
]

/** From the workspace that a person may bring in later. */
export const earlierStyle = (): SampleStyle =>
  smallStyle({
    id: '7a1de0aa-0005-4000-8000-000000000005',
    name: 'Northline Trams',
    face: bricolage,
    symbol: draw.waves('#1d3b8f', '#ffd23f'),
    ramps: [
      { id: 'line', name: 'Line blue', tier: 'main', roleNote: 'Trams and signs', shades: [['', '#1d3b8f']] },
      { id: 'signal', name: 'Signal', tier: 'accent', roleNote: 'Stops and times', shades: [['', '#ffd23f']] },
      { id: 'ballast', name: 'Ballast', tier: 'available', roleNote: 'Text', shades: [['', '#1b1d24']] },
      { id: 'fog', name: 'Fog', tier: 'supporting', roleNote: 'Grounds', shades: [['', '#f1f3f7']] },
    ],
    light: { background: '#f1f3f7', foreground: '#1b1d24', muted: '#cfd5e3', accent: '#1d3b8f', border: '#cfd5e3' },
  })
