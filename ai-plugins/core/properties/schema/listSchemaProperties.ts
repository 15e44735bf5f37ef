import { isRecord, ownValue } from 'basics/records'
import type { InputSchema, SchemaPanel, SchemaProperty } from '../../contract'

type Ordering = Pick<SchemaPanel, 'order' | 'orderExtensionKeyword'>

/** The properties of a schema as a panel shows them. An id without a schema is left to a renderer of the provider's own. */
export function listSchemaProperties(schema: InputSchema, panel: Ordering): SchemaProperty[] {
  const properties = propertiesOf(schema)
  return orderedPropertyIds(schema, panel).map((id) => {
    const property = ownValue(properties, id)
    return { id, schema: isRecord(property) ? property : undefined }
  })
}

function orderedPropertyIds(schema: InputSchema, panel: Ordering): readonly string[] {
  const { order } = panel
  if (typeof order === 'object') return order
  const byDefault = readPropertyOrder(schema, panel) ?? Object.keys(propertiesOf(schema))
  return [...new Set(order ? order(byDefault) : byDefault)]
}

/** The order that a schema itself gives, under the first of the panel's keywords that it has. */
function readPropertyOrder(
  schema: InputSchema,
  { orderExtensionKeyword: keywords = [] }: Ordering,
): readonly string[] | undefined {
  if (typeof keywords !== 'string' && !Array.isArray(keywords))
    throw new Error('orderExtensionKeyword must be a string or an array of strings')
  const keyword = [keywords].flat().find((name) => Object.hasOwn(schema, name))
  const order = keyword === undefined ? undefined : schema[keyword]
  return Array.isArray(order) ? order.filter((id) => typeof id === 'string') : undefined
}

function propertiesOf({ properties }: InputSchema) {
  if (!isRecord(properties)) throw new Error('Input schema must have properties')
  return properties
}
