import type { SelectValue } from 'editor-kit/ui/frame'
import type { InputSchema, SchemaProperty } from '../../contract'
import { variantName } from '../labels/registerSchemaLabels'
import type { PropertyControl } from '../PropertyControl'
import { isRecord, ownValue, readEnumLabelsAndIcons, readText } from '../schema/readSchema'
import { enumOptions } from './selectControl'

export interface Variant {
  readonly option: SelectValue
  /** What the person fills in once the variant is chosen; a plain value needs nothing more. */
  readonly property?: SchemaProperty
}

const typesWithControls: readonly unknown[] = ['string', 'boolean', 'integer']

/** What can be chosen for a property that takes one of several forms. Forms that have no control are left out. */
export function listVariants(control: PropertyControl, schema: InputSchema): readonly Variant[] {
  const { labels, icons } = readEnumLabelsAndIcons(schema)
  const variants = (schema.anyOf ?? []).flatMap((variant, index): readonly Variant[] => {
    if (!isRecord(variant)) return []
    const isObject = isRecord(variant.properties)
    if (!isObject && Array.isArray(variant.enum))
      return enumOptions(control, variant, schema).map((option) => ({ option }))
    if (!isObject && !typesWithControls.includes(variant.type)) return []
    const id = `${control.id}.anyOf[${index}]`
    const name = variantName(variant) ?? `anyOf[${index}]`
    const text = readText(ownValue(labels, name)) ?? name
    return [
      {
        option: {
          id,
          label: control.label(name, text),
          icon: readText(ownValue(icons, name) ?? ownValue(icons, id)),
        },
        property: { id, schema: { ...variant, title: text, ...(isObject && { type: 'object' }) } },
      },
    ]
  })
  return [...new Map(variants.map((variant) => [variant.option.id, variant])).values()]
}
