/** The pieces of which the models' input schemas are made. Labels stand in the schemas, since panels know only the usual ones. */

type Property = Readonly<Record<string, unknown>>

export interface ModelSchema {
  readonly type: 'object'
  readonly properties: Readonly<Record<string, Property>>
  readonly required: readonly string[]
  /** The order of the controls; what isn't in it has none. */
  readonly 'x-property-order': readonly string[]
}

export const inputOf = (
  properties: ModelSchema['properties'],
  required: readonly string[] = ['prompt'],
  shown: readonly string[] = Object.keys(properties),
): ModelSchema => ({ type: 'object', properties, required, 'x-property-order': shown })

export const prompt: Property = {
  type: 'string',
  title: 'Prompt',
  'x-zelvan-builder': { component: 'TextArea' },
}

const pictureFormats = ['1:1', '16:9', '9:16', '4:3', '3:4', '3:2', '2:3']

const formatIcons = {
  '1:1': '@zelvan/plugin/formats/ratio1by1',
  '16:9': '@zelvan/plugin/formats/ratio16by9',
  '9:16': '@zelvan/plugin/formats/ratio9by16',
  '4:3': '@zelvan/plugin/formats/ratio4by3',
  '3:4': '@zelvan/plugin/formats/ratio3by4',
  '3:2': '@zelvan/plugin/formats/ratio4by3',
  '2:3': '@zelvan/plugin/formats/ratio3by4',
  Custom: '@zelvan/plugin/formats/ratioFree',
}

const formatLabels = {
  '1:1': 'Square (1:1)',
  '16:9': 'Widescreen (16:9)',
  '9:16': 'Vertical (9:16)',
  '4:3': 'Landscape (4:3)',
  '3:4': 'Portrait (3:4)',
  '3:2': 'Photo (3:2)',
  '2:3': 'Upright photo (2:3)',
}

/** One of the usual formats, or a size of one's own, which panels know by the title of its schema. */
export const formatOrSize: Property = {
  title: 'Format',
  anyOf: [{ type: 'string', enum: pictureFormats }, { $ref: '#/components/schemas/CustomSize' }],
  default: '1:1',
  'x-zelvan-enum-labels': { ...formatLabels, Custom: 'Custom size' },
  'x-zelvan-enum-icons': formatIcons,
}

export const format: Property = {
  title: 'Format',
  type: 'string',
  enum: pictureFormats,
  default: '1:1',
  'x-zelvan-enum-labels': formatLabels,
  'x-zelvan-enum-icons': formatIcons,
}

export const givenPictures = (maxItems: number): Property => ({
  title: maxItems === 1 ? 'Picture' : 'Pictures',
  type: 'array',
  items: { type: 'string' },
  maxItems,
})

/** A choice by its values and their names. */
export const choice = (title: string, labels: Readonly<Record<string, string>>, value: string): Property => ({
  title,
  type: 'string',
  enum: Object.keys(labels),
  default: value,
  'x-zelvan-enum-labels': labels,
})
