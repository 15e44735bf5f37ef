import type { InputSchema } from '../../contract'

const typeNames = ['string', 'number', 'integer', 'boolean', 'array', 'object', 'null']
const definingKeywords = ['type', 'enum', 'properties', 'items', 'allOf', 'anyOf', 'oneOf', 'not']

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null
const kindOrNull = (value: unknown) => (value === null ? 'null' : typeof value)

/** Whether a value has the shape of a schema. What lies inside it isn't looked at. */
export function isOpenApiSchema(value: unknown, log = false): value is InputSchema {
  const [fault] = schemaFaults(value)
  if (fault && log) console.log(`OpenAPI Schema validation failed: ${fault}`)
  return fault === undefined
}

/** What is wrong with a schema, one after the other. */
function* schemaFaults(value: unknown): Generator<string> {
  if (!isObject(value)) return yield `Input is ${kindOrNull(value)}, not an object`
  const schema = value as Readonly<Record<string, unknown>>
  const present = (...keywords: string[]) =>
    keywords.filter((keyword) => schema[keyword] !== undefined).map((keyword) => [keyword, schema[keyword]] as const)

  const isDefined =
    typeof schema.type === 'string' ||
    Array.isArray(schema.enum) ||
    definingKeywords.slice(2).some((keyword) => typeof schema[keyword] === 'object')
  if (!isDefined) yield `Missing required schema-defining properties (${definingKeywords.join(', ')})`

  const { type } = schema
  const oneOfTypes = `Must be one of ${typeNames.join(', ')}`
  if (typeof type === 'string') {
    if (!typeNames.includes(type)) yield `Invalid type: ${type}. ${oneOfTypes}`
  } else if (Array.isArray(type)) {
    const unknown = type.find((entry) => !typeNames.includes(entry))
    if (unknown !== undefined) yield `Array of types contains invalid value: ${unknown}. ${oneOfTypes}`
  } else if (type !== undefined) yield `Type must be a string or array of strings, got ${typeof type}`

  for (const [keyword, given] of present('items', 'properties'))
    if (!isObject(given))
      yield `${keyword === 'items' ? 'Items' : 'Properties'} must be an object, got ${kindOrNull(given)}`
  for (const [keyword, given] of present('allOf', 'anyOf', 'oneOf')) {
    if (!Array.isArray(given)) return yield `${keyword} must be an array, got ${typeof given}`
    for (const [index, item] of given.entries())
      if (!isObject(item)) yield `Item ${index} in ${keyword} must be an object, got ${kindOrNull(item)}`
  }
  for (const [, given] of present('not'))
    if (!isObject(given)) yield `'not' must be an object, got ${kindOrNull(given)}`
  for (const [keyword, given] of present('additionalProperties'))
    if (typeof given !== 'boolean' && !isObject(given))
      yield `${keyword} must be a boolean or an object, got ${kindOrNull(given)}`

  const typed = function* (expected: string, ...keywords: string[]) {
    for (const [keyword, given] of present(...keywords))
      if (typeof given !== expected) yield `${keyword} must be a ${expected}, got ${typeof given}`
  }
  const counts = function* (...keywords: string[]) {
    for (const [keyword, given] of present(...keywords))
      if (typeof given !== 'number' || given < 0)
        yield `${keyword} must be a non-negative number, got ${typeof given === 'number' ? given : typeof given}`
  }
  yield* typed('string', 'format')
  yield* typed('number', 'minimum', 'maximum', 'exclusiveMinimum', 'exclusiveMaximum', 'multipleOf')
  yield* counts('minLength', 'maxLength')
  yield* typed('string', 'pattern')
  yield* counts('minItems', 'maxItems')
  yield* typed('boolean', 'uniqueItems')
  yield* counts('minProperties', 'maxProperties')

  const { required } = schema
  if (required === undefined) return
  if (!Array.isArray(required)) return yield `required must be an array, got ${typeof required}`
  for (const [index, item] of required.entries())
    if (typeof item !== 'string') yield `Item ${index} in required array must be a string, got ${typeof item}`
}
