/*
 * Collects texts from the schemas of a provider's properties and hands them to the editor in one
 * merge. `labelsOf` gives pairs of a path below the property and a text, and
 * `registerSchemaLabels` turns each into a full key. `variantName` is also used where variants are
 * listed, so that both call a variant by the same name.
 */
import { isRecord, ownValue } from 'basics/records'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { type GenerationProvider, type InputSchema, kindPrefix, type SchemaProperty } from '../../contract'
import { mergeTranslations } from '../../registries'
import { readEnumLabelsAndIcons, readText } from '../schema/readSchema'
import { defaultPropertyLabels } from './defaultPropertyLabels'
import { prettifyLabel } from './prettifyLabel'

/** Gives the editor English texts for the properties of a schema, wherever it has none yet. */
export function registerSchemaLabels(
  properties: readonly SchemaProperty[],
  { id, kind }: GenerationProvider,
  trelvo: EditorObject,
): void {
  // An empty path is the property itself: `size` ends in `property.size`, its value `big` in
  // `property.size.big`.
  const labels = properties.flatMap((property) =>
    labelsOf(property).map(([path, text]) => [
      `${kindPrefix(kind)}.${id}.defaults.property.${[property.id, ...path].join('.')}`,
      text,
    ]),
  )
  // Texts from the schema come last and win over a default with the same key.
  mergeTranslations(trelvo, { en: { ...defaultPropertyLabels, ...Object.fromEntries(labels) } })
}

/** Of the property itself and of its values. */
function labelsOf({ schema = {} }: SchemaProperty): [path: readonly string[], text: string][] {
  const { labels } = readEnumLabelsAndIcons(schema)
  const given = (name: string) => readText(ownValue(labels, name))
  const values = (of: InputSchema): [string[], string][] =>
    Array.isArray(of.enum) ? of.enum.map((value) => [[`${value}`], given(`${value}`) ?? prettifyLabel(`${value}`)]) : []
  const title = readText(schema.title)
  const variants = Array.isArray(schema.anyOf) ? schema.anyOf.filter(isRecord) : []
  return [
    ...(title === undefined ? [] : [[[], title] satisfies [string[], string]]),
    ...values(schema),
    ...variants.flatMap((variant: InputSchema): [string[], string][] => {
      // The values of an enum variant stand right below the property, with no step for the
      // variant.
      if (Array.isArray(variant.enum)) return values(variant)
      const name = variantName(variant)
      // A variant that still has its reference gets a text only if a label is given; one with the
      // title `custom_size` gets 'Custom Size'.
      const text = name && (given(name) ?? (variant.$ref ? undefined : prettifyLabel(name)))
      return text ? [[[name], text]] : []
    }),
  ]
}

/** How a variant is called that has a reference or a title. */
export const variantName = ({ $ref, title }: InputSchema): string | undefined =>
  readText($ref)?.split('/').at(-1) ?? readText(title)
