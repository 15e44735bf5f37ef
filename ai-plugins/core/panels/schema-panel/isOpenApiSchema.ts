/*
 * Tells whether a value can be taken for a schema, and on request logs the first reason why not.
 * `schemaFault` asks for an object with at least one defining keyword, then goes through the
 * `checks` table, where each row pairs a check with the keywords it covers. A check returns a
 * message for a fault and `undefined` for none, so a further keyword can often be covered by a row
 * alone.
 */
import type { InputSchema } from '../../contract'

const typeNames = ['string', 'number', 'integer', 'boolean', 'array', 'object', 'null']
/**
 * `type` and `enum` must stay in front: `schemaFault` tests them in its own way and takes the
 * others with `slice(2)`.
 */
const definingKeywords = ['type', 'enum', 'properties', 'items', 'allOf', 'anyOf', 'oneOf', 'not']

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null
/**
 * `typeof null` is 'object', which would give messages such as "must be an object, got object".
 */
const kindOrNull = (value: unknown) => (value === null ? 'null' : typeof value)

/** Whether a value has the shape of a schema. What lies inside it isn't looked at. */
export function isOpenApiSchema(value: unknown, log = false): value is InputSchema {
  const fault = schemaFault(value)
  if (fault && log) console.log(`OpenAPI Schema validation failed: ${fault}`)
  return fault === undefined
}

/** The first thing that is wrong with a schema. */
function schemaFault(value: unknown): string | undefined {
  if (!isObject(value)) return `Input is ${kindOrNull(value)}, not an object`
  const schema = value as Readonly<Record<string, unknown>>
  // A list of types doesn't count by itself: `{ type: ['string', 'null'] }` ends here, but goes on
  // with an `enum` beside it. `items: null` gets through, as `typeof null` is 'object', and is
  // told by its own check below.
  const isDefined =
    typeof schema.type === 'string' ||
    Array.isArray(schema.enum) ||
    definingKeywords.slice(2).some((keyword) => typeof schema[keyword] === 'object')
  if (!isDefined) return `Missing required schema-defining properties (${definingKeywords.join(', ')})`
  for (const [check, ...keywords] of checks) {
    for (const keyword of keywords) {
      // Only `undefined` counts as absent; a `null` goes to the check.
      const fault = schema[keyword] === undefined ? undefined : check(schema[keyword], keyword)
      if (fault) return fault
    }
  }
  return undefined
}

/** What is wrong with a keyword's value, if anything is. */
type Check = (given: unknown, keyword: string) => string | undefined

const isType: Check = (type) => {
  const oneOfTypes = `Must be one of ${typeNames.join(', ')}`
  if (typeof type === 'string') return typeNames.includes(type) ? undefined : `Invalid type: ${type}. ${oneOfTypes}`
  if (!Array.isArray(type)) return `Type must be a string or array of strings, got ${typeof type}`
  const unknown = type.find((entry) => !typeNames.includes(entry))
  return unknown === undefined ? undefined : `Array of types contains invalid value: ${unknown}. ${oneOfTypes}`
}

/**
 * Takes the name for the message, since that differs from the keyword: 'Items' for `items`.
 */
const isObjectCalled =
  (name: string): Check =>
  (given) =>
    isObject(given) ? undefined : `${name} must be an object, got ${kindOrNull(given)}`

const isSchemaList: Check = (given, keyword) => {
  if (!Array.isArray(given)) return `${keyword} must be an array, got ${typeof given}`
  // The first wrong entry is told by its index, counted from zero: `[{}, 1]` gives "Item 1", got
  // number.
  const index = given.findIndex((item) => !isObject(item))
  return index < 0 ? undefined : `Item ${index} in ${keyword} must be an object, got ${kindOrNull(given[index])}`
}

const isBooleanOrObject: Check = (given, keyword) =>
  typeof given === 'boolean' || isObject(given)
    ? undefined
    : `${keyword} must be a boolean or an object, got ${kindOrNull(given)}`

const isOfKind =
  (expected: 'string' | 'number' | 'boolean'): Check =>
  (given, keyword) =>
    typeof given === expected ? undefined : `${keyword} must be a ${expected}, got ${typeof given}`

/**
 * Zero passes. A number below it is told by its value, as in "got -1", anything else by its type,
 * as in "got string".
 */
const isCount: Check = (given, keyword) => {
  if (typeof given === 'number' && !(given < 0)) return undefined
  return `${keyword} must be a non-negative number, got ${typeof given === 'number' ? given : typeof given}`
}

const isNameList: Check = (given, keyword) => {
  if (!Array.isArray(given)) return `${keyword} must be an array, got ${typeof given}`
  const index = given.findIndex((item) => typeof item !== 'string')
  return index < 0 ? undefined : `Item ${index} in ${keyword} array must be a string, got ${typeof given[index]}`
}

/** In the order in which faults are told. */
const checks: readonly (readonly [check: Check, ...keywords: string[]])[] = [
  [isType, 'type'],
  [isObjectCalled('Items'), 'items'],
  [isObjectCalled('Properties'), 'properties'],
  [isSchemaList, 'allOf', 'anyOf', 'oneOf'],
  [isObjectCalled("'not'"), 'not'],
  [isBooleanOrObject, 'additionalProperties'],
  [isOfKind('string'), 'format'],
  [isOfKind('number'), 'minimum', 'maximum', 'exclusiveMinimum', 'exclusiveMaximum', 'multipleOf'],
  [isCount, 'minLength', 'maxLength'],
  [isOfKind('string'), 'pattern'],
  [isCount, 'minItems', 'maxItems'],
  [isOfKind('boolean'), 'uniqueItems'],
  [isCount, 'minProperties', 'maxProperties'],
  [isNameList, 'required'],
]
