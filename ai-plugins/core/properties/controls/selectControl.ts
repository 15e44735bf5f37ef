import { ownValue } from 'basics/records'
import type { SelectValue } from 'editor-kit/ui/frame'
import type { InputSchema, PropertyContext, SchemaProperty, ValueGetter } from '../../contract'
import { prettifyLabel } from '../labels/prettifyLabel'
import { PropertyControl, type SchemaPanelContext } from '../PropertyControl'
import { enumValues, readEnumLabelsAndIcons, readText } from '../schema/readSchema'

/** Draws a choice and gives what is chosen. Without options there is nothing to draw. */
export function renderSelect(
  { builder }: PropertyContext,
  control: PropertyControl,
  options: readonly SelectValue[],
  preferred: unknown,
): SelectValue | undefined {
  const initial = options.find(({ id }) => id === preferred) ?? options[0]
  if (!initial) return undefined
  const { value: stored, ...input } = control.input(initial)
  const value = options.find(({ id }) => id === stored.id) ?? initial
  builder.Select(control.id, { ...input, value, values: options })
  return value
}

export function renderEnumProperty(
  context: PropertyContext,
  property: SchemaProperty,
  panel: SchemaPanelContext,
): ValueGetter | undefined {
  const { id, schema = {} } = property
  const control = new PropertyControl(context, property, panel)
  const chosen = renderSelect(context, control, enumOptions(control, schema, schema), control.initial(schema.default))
  return chosen && (() => ({ id, type: 'string', value: chosen.id }))
}

/** The values of a schema as options. `look` is the schema of the property, which says how they are called and drawn. */
export function enumOptions(control: PropertyControl, values: InputSchema, look: InputSchema): SelectValue[] {
  const { labels, icons } = readEnumLabelsAndIcons(look)
  return enumValues(values).map((value) => ({
    id: value,
    label: control.label(value, readText(ownValue(labels, value)) ?? prettifyLabel(value)),
    icon: readText(ownValue(icons, value)),
  }))
}
