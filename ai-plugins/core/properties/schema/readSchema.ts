import { isRecord } from 'basics/records'
import type { InputSchema } from '../../contract'

// Schemas come from outside, so any keyword may hold anything.

export const isNumber = (value: unknown): value is number => Number.isFinite(value)

interface EnumLook {
  readonly labels: Readonly<Record<string, unknown>>
  readonly icons: Readonly<Record<string, unknown>>
}

/** How the values of a choice are called and drawn. */
export function readEnumLabelsAndIcons(schema: InputSchema): EnumLook {
  const { 'x-zelvan-enum-labels': labels, 'x-zelvan-enum-icons': icons } = schema
  return { labels: isRecord(labels) ? labels : {}, icons: isRecord(icons) ? icons : {} }
}

/** What a schema says of its control. */
export function readBuilderExtension(schema: InputSchema): Readonly<Record<string, unknown>> | undefined {
  const extension = schema['x-zelvan-builder']
  return isRecord(extension) ? extension : undefined
}

export const readText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined)

export const enumValues = ({ enum: values }: InputSchema): readonly string[] =>
  Array.isArray(values) ? [...new Set(values.filter((value) => typeof value === 'string'))] : []
