import type { AssetDefinition, AssetProperty } from 'editor-kit/module'
import { addressIn, type ContentSource, label, svg } from '../ContentSource'
import { around, polygon, smooth } from '../drawings/paths'
import { pictureAddress } from './images'

const id = 'zv.zelvan.vector.shape'

/** Each shape comes filled, as an outline, with a gradient and with a picture. Paths lie in a box of 100. */
interface Form {
  readonly name: string
  readonly label: NonNullable<AssetDefinition['label']>
  readonly path: string
  readonly isAbstract: boolean
}

const plain: readonly Omit<Form, 'isAbstract'>[] = [
  {
    name: 'rounded',
    label: label('Rounded square', 'Abgerundetes Quadrat'),
    path: 'M22 0H78A22 22 0 0 1 100 22V78A22 22 0 0 1 78 100H22A22 22 0 0 1 0 78V22A22 22 0 0 1 22 0Z',
  },
  { name: 'circle', label: label('Circle', 'Kreis'), path: 'M50 0A50 50 0 0 1 50 100A50 50 0 0 1 50 0Z' },
  {
    name: 'star',
    label: label('Star', 'Stern'),
    path: polygon(around(10, (turn) => (Math.round(turn * 10) % 2 ? 24 : 50))),
  },
  {
    name: 'heart',
    label: label('Heart', 'Herz'),
    path: 'M50 96C18 70 0 52 0 29C0 12 12 2 26 2C37 2 46 8 50 18C54 8 63 2 74 2C88 2 100 12 100 29C100 52 82 70 50 96Z',
  },
]

const abstract: readonly Omit<Form, 'isAbstract'>[] = [
  {
    name: 'pebble',
    label: label('Pebble', 'Kiesel'),
    path: smooth(
      around(10, (turn) => 44 + 5 * Math.sin(turn * 4 * Math.PI + 0.8) + 2.5 * Math.cos(turn * 6 * Math.PI)),
    ),
  },
  {
    name: 'blossom',
    label: label('Blossom', 'Blüte'),
    path: smooth(around(32, (turn) => 41 + 9 * Math.cos(turn * 16 * Math.PI))),
  },
  {
    name: 'arches',
    label: label('Arches', 'Bögen'),
    path: 'M0 100V50A25 25 0 0 1 50 50A25 25 0 0 1 100 50V100H75V50H50V100H25V50H0Z',
  },
  {
    name: 'leaf',
    label: label('Leaf', 'Blatt'),
    path: 'M0 0H50A50 50 0 0 1 100 50V100H50A50 50 0 0 1 0 50Z',
  },
]

const forms: readonly Form[] = [
  ...plain.map((form) => ({ ...form, isAbstract: false })),
  ...abstract.map((form) => ({ ...form, isAbstract: true })),
]

const rgba = (r: number, g: number, b: number) => ({ r: r / 255, g: g / 255, b: b / 255, a: 1 })
const violet = rgba(124, 92, 255)
const coral = rgba(255, 122, 89)

interface Style {
  readonly group: string
  readonly fillType: string
  readonly properties: readonly AssetProperty[]
  /** The look on the card. */
  readonly attributes: string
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

const groupOf = ({ isAbstract }: Form, { group }: Style) => (isAbstract ? `abstract-${group}` : group)

const shape = (form: Form, style: Style): AssetDefinition => ({
  id: `${id}.${groupOf(form, style)}.${form.name}`,
  label: form.label,
  groups: [groupOf(form, style)],
  meta: {
    shapeType: '//zv.zelvan.ozm/shape/vector_path',
    vectorPath: form.path,
    width: 100,
    height: 100,
    kind: 'shape',
    fillType: `//zv.zelvan.ozm/fill/${style.fillType}`,
    ...(style.fillType === 'image' && { uri: pictureAddress('dunes') }),
    thumbUri: addressIn(id, `thumbnails/${style.group}-${form.name}.svg`),
  },
  payload: { properties: style.properties },
})

const card = (form: Form, { attributes, definitions }: Style): string =>
  svg(
    120,
    120,
    `${definitions ? `<defs>${definitions}</defs>` : ''}<path transform="translate(10 10)" ${attributes} d="${form.path}"/>`,
  )

/** Groups in the order in which the library lists them. */
export const shapes: ContentSource = {
  id,
  assets: [false, true].flatMap((isAbstract) =>
    styles.flatMap((style) => forms.filter((form) => form.isAbstract === isAbstract).map((form) => shape(form, style))),
  ),
  files: Object.fromEntries(
    styles.flatMap((style) =>
      forms.map((form) => [`thumbnails/${style.group}-${form.name}.svg`, card(form, style)] as const),
    ),
  ),
}
