/*
 * Checks how a panel's document becomes a schema with ordered properties, and which values pass as
 * a schema. The first three tests go through `resolve`, which sets a given `Input` into a small
 * document and runs `resolveInputReference` on it; the last calls `isOpenApiSchema` directly.
 * Expected messages are spelled out, so a change of wording in the code has to be made here too.
 */
import { expect, test, vi } from 'vitest'
import type { InputSchema, SchemaPanel } from '../../contract'
import { isOpenApiSchema } from './isOpenApiSchema'
import { resolveInputReference } from './resolveInputReference'

const panel = (more: Partial<SchemaPanel> = {}): SchemaPanel => ({
  type: 'schema',
  document: {},
  inputReference: '#/schemas/Input',
  getBlockInput: () => ({}),
  ...more,
})
/**
 * `schemas` stand beside `Input` as targets for references, and `more` overrides fields of the
 * panel, such as `inputReference`.
 */
const resolve = (Input: unknown, schemas: object = {}, more?: Partial<SchemaPanel>) =>
  resolveInputReference({ schemas: { Input, ...schemas } }, panel(more))
const text = { type: 'string' }

test('references are replaced by what they name, and one that leads nowhere costs its own property only', () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { properties } = resolve(
    {
      properties: {
        size: { $ref: '#/schemas/Size', title: 'Mine' },
        self: { $ref: '#/schemas/Input' },
        away: { $ref: 'https://elsewhere' },
        inherited: { $ref: '#/constructor/name' },
        text,
      },
    },
    { Size: { title: 'Size', properties: { width: { $ref: '#/schemas/Width' } } }, Width: { type: 'integer' } },
  )
  // The title beside the reference wins over that of `Size`, and the reference to `Width` inside
  // `Size` is replaced as well.
  expect(properties[0]).toEqual({
    id: 'size',
    schema: { title: 'Mine', properties: { width: { type: 'integer' } } },
  })
  expect(properties.map(({ id }) => id)).toEqual(['size', 'self', 'away', 'inherited', 'text'])
  // `self` logs nothing: `Input` is already being copied when it is met again, so it is taken as
  // it stands. `inherited` fails because `constructor` isn't an own key of the document, which
  // leaves nothing to look up `name` in.
  expect(told.mock.calls.map(([error]) => error.message)).toEqual([
    'External references are not supported: https://elsewhere',
    'Invalid reference path: #/constructor/name',
  ])
  told.mockRestore()
})

// `Input` is a plain text here. A key missing midway makes the path invalid, one missing at the
// end is not found; `#/schemas` is found but has no keyword of a schema, and `#/schemas/Input` is
// a schema without properties.
test.each([
  ['schemas/Input', 'External references are not supported: schemas/Input'],
  ['#/models/Input/x', 'Invalid reference path: #/models/Input/x'],
  ['#/schemas/Output', 'Reference not found: #/schemas/Output'],
  ['#/schemas', "Input reference '#/schemas' does not resolve to a valid OpenAPI schema"],
  ['#/schemas/Input', 'Input schema must have properties'],
])('a panel that names its schema by %s fails: %s', (inputReference, message) => {
  expect(() => resolve(text, {}, { inputReference })).toThrow(message)
})

test('properties stand in the order of the panel, else of the schema, else as they come', () => {
  const schema = { properties: { a: text, b: text, c: text }, 'x-order': ['c', 'a', 'c'] }
  const ids = (more: Partial<SchemaPanel>) => resolve(schema, {}, more).properties.map(({ id }) => id)
  expect(ids({})).toEqual(['a', 'b', 'c'])
  // `x-other` isn't in the schema, so the next keyword counts. Its list doesn't name `b`, which
  // drops out, and the second `c` adds nothing.
  expect(ids({ orderExtensionKeyword: ['x-other', 'x-order'] })).toEqual(['c', 'a'])
  // The function is given c, a and returns b, c, a, b, of which the repeated `b` goes.
  expect(ids({ orderExtensionKeyword: 'x-order', order: (given) => ['b', ...given, 'b'] })).toEqual(['b', 'c', 'a'])
  // A fixed list is taken as it is, with repeats and with ids that the schema lacks.
  expect(ids({ order: ['extra', 'a', 'a'] })).toEqual(['extra', 'a', 'a'])
  expect(() => ids({ orderExtensionKeyword: 5 as never })).toThrow('must be a string or an array of strings')
})

test.each<[unknown, string | undefined]>([
  [{ type: 'string', enum: ['a'], minLength: 0, required: ['a'], additionalProperties: false }, undefined],
  [null, 'Input is null, not an object'],
  [
    { type: ['string', 'null'] },
    'Missing required schema-defining properties (type, enum, properties, items, allOf, anyOf, oneOf, not)',
  ],
  [{ type: 'text' }, 'Invalid type: text. Must be one of string, number, integer, boolean, array, object, null'],
  [
    { enum: [], type: ['null', 'x'] },
    'Array of types contains invalid value: x. Must be one of string, number, integer, boolean, array, object, null',
  ],
  [{ enum: [], type: null }, 'Type must be a string or array of strings, got object'],
  [{ type: 'array', items: null }, 'Items must be an object, got null'],
  [{ anyOf: {} }, 'anyOf must be an array, got object'],
  [{ oneOf: [{}, 1] }, 'Item 1 in oneOf must be an object, got number'],
  [{ ...text, not: 1 }, "'not' must be an object, got number"],
  [{ ...text, additionalProperties: 1 }, 'additionalProperties must be a boolean or an object, got number'],
  [{ ...text, exclusiveMinimum: true }, 'exclusiveMinimum must be a number, got boolean'],
  [{ ...text, minLength: -1 }, 'minLength must be a non-negative number, got -1'],
  [{ ...text, maxItems: 'a' }, 'maxItems must be a non-negative number, got string'],
  [{ ...text, uniqueItems: 1 }, 'uniqueItems must be a boolean, got number'],
  [{ ...text, required: 'a' }, 'required must be an array, got string'],
  [{ ...text, required: ['a', 1] }, 'Item 1 in required array must be a string, got number'],
])('%j as a schema: %s', (value, fault) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  expect(isOpenApiSchema(value as InputSchema, true)).toBe(fault === undefined)
  // Logging is on, yet a valid schema must leave the log empty, and a faulty one gives a single
  // message.
  expect(log.mock.calls).toEqual(fault ? [[`OpenAPI Schema validation failed: ${fault}`]] : [])
  log.mockRestore()
})
