/*
 * Turns the `anyOf` of a property into a list to choose from. A form that is an enum adds one
 * option per value, an object or a type with a control adds one option together with the property
 * to draw once it is chosen, and the rest is dropped.
 */
import { isRecord, ownValue } from 'basics/records'
import type { SelectValue } from 'editor-kit/ui/frame'
import type { SchemaProperty } from '../../contract'
import { prettifyLabel } from '../labels/prettifyLabel'
import { variantName } from '../labels/registerSchemaLabels'
import type { PropertyControl } from '../PropertyControl'
import { readEnumLabelsAndIcons, readText } from '../schema/readSchema'
import { enumOptions } from './selectControl'

export interface Variant {
  readonly option: SelectValue
  /** What the person fills in once the variant is chosen; a plain value needs nothing more. */
  readonly property?: SchemaProperty
}

const typesWithControls: readonly unknown[] = ['string', 'boolean', 'integer']

/** What can be chosen for a property that takes one of several forms. Forms that have no control are left out. */
export function listVariants(
  control: PropertyControl,
  { id: propertyId, schema = {} }: SchemaProperty,
): readonly Variant[] {
  const { labels, icons } = readEnumLabelsAndIcons(schema)
  const variants = (schema.anyOf ?? []).flatMap((variant, index): readonly Variant[] => {
    if (!isRecord(variant)) return []
    const isObject = isRecord(variant.properties)
    if (!isObject && Array.isArray(variant.enum))
      return enumOptions(control, variant, schema).map((option) => ({ option }))
    if (!isObject && !typesWithControls.includes(variant.type)) return []
    // The index counts dropped forms too, so it matches the place in `anyOf`.
    const id = `${control.id}.anyOf[${index}]`
    const givenName = variantName(variant)
    const name = givenName ?? `anyOf[${index}]`
    const text = readText(ownValue(labels, name)) ?? name
    // A form without a name of its own bears the property's title over its control, not a text
    // like `anyOf[1]`.
    const title = givenName ? text : (readText(schema.title) ?? prettifyLabel(propertyId))
    return [
      {
        option: {
          id,
          label: control.label(name, text),
          icon: readText(ownValue(icons, name) ?? ownValue(icons, id)),
        },
        property: { id, schema: { ...variant, title, ...(isObject && { type: 'object' }) } },
      },
    ]
  })
  // Options with the same id become one: a `Map` keeps the place of the first and the content of
  // the last.
  return [...new Map(variants.map((variant) => [variant.option.id, variant])).values()]
}
