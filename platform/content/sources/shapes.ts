/*
 * Crosses every form with four styles and yields one asset for each pair, along with an SVG card
 * that shows how the pair looks. A style therefore tells its look twice: as properties for the
 * editor and as SVG attributes for the card, and the two have to be changed together. Assets and
 * cards meet only through the thumbnail path, which is put together separately for each.
 */
import type { AssetProperty } from 'editor-kit/module'
import { addressIn, type ContentAsset, type ContentSource, label, svg } from '../ContentSource'
import { abstractForms, type Form, plainForms } from '../drawings/forms'
import { pictureAddress } from './images'

const id = 'zv.zelvan.vector.shape'

/** Each shape comes filled, as an outline, with a gradient and with a picture. */
interface Shape {
  readonly form: Form
  readonly isAbstract: boolean
}

/**
 * The flag remembers which list a form came from, since the form itself does not tell.
 */
const forms: readonly Shape[] = [
  ...plainForms.map((form) => ({ form, isAbstract: false })),
  ...abstractForms.map((form) => ({ form, isAbstract: true })),
]

/**
 * Takes channels from 0 to 255 and gives fractions from 0 to 1, always opaque: 124 becomes about
 * 0.486. The two colours below are the same as #7c5cff and #ff7a59 on the cards.
 */
const rgba = (r: number, g: number, b: number) => ({ r: r / 255, g: g / 255, b: b / 255, a: 1 })
const violet = rgba(124, 92, 255)
const coral = rgba(255, 122, 89)

interface Style {
  readonly group: string
  readonly fillType: string
  readonly properties: readonly AssetProperty[]
  /** The look on the card. */
  readonly attributes: string
  /**
   * Goes into the defs of the card. A style needs it when its attributes point to url(#a), as the
   * gradient and the picture style do.
   */
  readonly definitions?: string
}

const styles: readonly Style[] = [
  {
    group: 'filled',
    fillType: 'color',
    properties: [{ property: 'fill/color/value', type: 'Color', value: violet }],
    attributes: 'fill="#7c5cff"',
  },
  {
    group: 'outline',
    fillType: 'color',
    properties: [
      { property: 'fill/enabled', type: 'Boolean', value: false },
      { property: 'stroke/enabled', type: 'Boolean', value: true },
      { property: 'stroke/width', type: 'Float', value: 12 },
      { property: 'stroke/position', type: 'Enum', value: 'Inner' },
      { property: 'stroke/color', type: 'Color', value: violet },
    ],
    attributes: 'fill="none" stroke="#7c5cff" stroke-width="5" stroke-linejoin="round"',
  },
  {
    group: 'gradient',
    fillType: 'gradient/linear',
    properties: [
      {
        property: 'fill/gradient/colors',
        type: 'Color',
        value: [
          { color: coral, stop: 0 },
          { color: violet, stop: 1 },
        ],
      },
    ],
    attributes: 'fill="url(#a)"',
    definitions:
      '<linearGradient id="a" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff7a59"/><stop offset="1" stop-color="#7c5cff"/></linearGradient>',
  },
  {
    group: 'image',
    fillType: 'image',
    properties: [],
    attributes: 'fill="url(#a)"',
    definitions:
      '<linearGradient id="a" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffd7a8"/><stop offset=".55" stop-color="#f59a8b"/><stop offset=".55" stop-color="#3c6e8f"/><stop offset="1" stop-color="#1d3d5c"/></linearGradient>',
  },
]

/**
 * Abstract forms get groups of their own, so the outline style gives outline for a plain form and
 * abstract-outline for an abstract one.
 */
const groupOf = ({ isAbstract }: Shape, { group }: Style) => (isAbstract ? `abstract-${group}` : group)

/**
 * The id holds the group with its abstract prefix, but the thumbnail path holds only the style's
 * group. A form's name must therefore be unique across both lists, or two shapes would share one
 * card and the later drawing would win in files.
 */
const asset = (shape: Shape, style: Style): ContentAsset => {
  const [name, en, de, path] = shape.form
  return {
    id: `${id}.${groupOf(shape, style)}.${name}`,
    label: label(en, de),
    groups: [groupOf(shape, style)],
    meta: {
      shapeType: '//zv.zelvan.ozm/shape/vector_path',
      vectorPath: path,
      width: 100,
      height: 100,
      kind: 'shape',
      fillType: `//zv.zelvan.ozm/fill/${style.fillType}`,
      ...(style.fillType === 'image' && { uri: pictureAddress('dunes') }),
      thumbUri: addressIn(id, `thumbnails/${style.group}-${name}.svg`),
    },
    payload: { properties: style.properties },
  }
}

/**
 * Paths are drawn for a box of 100; the shift by 10 centres them in the 120 card and leaves room
 * for the half of the stroke that falls outside the path.
 */
const card = ([, , , path]: Form, { attributes, definitions }: Style): string =>
  svg(
    120,
    120,
    `${definitions ? `<defs>${definitions}</defs>` : ''}<path transform="translate(10 10)" ${attributes} d="${path}"/>`,
  )

/** Groups in the order in which the library lists them. */
export const shapes: ContentSource = {
  id,
  assets: [false, true].flatMap((isAbstract) =>
    styles.flatMap((style) =>
      forms.filter((shape) => shape.isAbstract === isAbstract).map((shape) => asset(shape, style)),
    ),
  ),
  files: Object.fromEntries(
    styles.flatMap((style) =>
      forms.map(({ form }) => [`thumbnails/${style.group}-${form[0]}.svg`, card(form, style)] as const),
    ),
  ),
}
