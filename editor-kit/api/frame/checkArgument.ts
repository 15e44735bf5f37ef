import { type Struct, validate } from 'superstruct'

// biome-ignore lint/suspicious/noExplicitAny: how a schema is built is of no interest to who uses it.
export type Schema<Value = any> = Struct<Value, any>

/** Throws when the schema refuses the argument. The value itself is never changed. */
export function checkArgument<Value>(name: string, value: unknown, schema: Schema<Value>): value is Value {
  const [error] = validate(value, schema)
  if (!error) return true
  error.message = `Error in argument '${name}': ${error.message}`
  Error.captureStackTrace?.(error, checkArgument)
  throw error
}

/** Several arguments of one kind, in their order. */
export function checkArguments(names: readonly string[], values: readonly unknown[], schema: Schema): void {
  for (const [index, name] of names.entries()) checkArgument(name, values[index], schema)
}
