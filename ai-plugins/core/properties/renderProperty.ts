import { ownValue } from 'basics/records'
import type { PropertyContext, SchemaProperty, ValueGetter } from '../contract'
import { renderBooleanProperty, renderNumberProperty, renderStringProperty } from './controls/plainControls'
import { renderEnumProperty, renderSelect } from './controls/selectControl'
import { listVariants } from './controls/variants'
import { PropertyControl, type SchemaPanelContext } from './PropertyControl'
import { listSchemaProperties } from './schema/listSchemaProperties'

/** Faults that were told already: a panel draws itself with every key that is typed. */
const toldFaults = new WeakSet<object>()

/**
 * Declares the control of a property in the panel that is being drawn, and gives what reads its value. Schemas come from outside: a
 * property that can't be drawn is left out, and the others stay.
 */
export function renderProperty(
  context: PropertyContext,
  property: SchemaProperty,
  panel: SchemaPanelContext,
): readonly ValueGetter[] {
  try {
    return [draw(context, property, panel) ?? []].flat()
  } catch (error) {
    const source = property.schema ?? property
    if (!toldFaults.has(source)) console.error(error)
    toldFaults.add(source)
    return []
  }
}

function draw(context: PropertyContext, property: SchemaProperty, panel: SchemaPanelContext) {
  const { provider, panelInput, config, providerConfig } = panel
  const renderCustom = ownValue(panelInput.renderCustomProperty, property.id)
  if (renderCustom) return renderCustom({ ...context, provider, kind: provider.kind, config, providerConfig }, property)
  const { schema } = property
  switch (schema?.type) {
    case 'string':
      return schema.enum ? renderEnumProperty(context, property, panel) : renderStringProperty(context, property, panel)
    case 'number':
    case 'integer':
      return renderNumberProperty(context, property, panel)
    case 'boolean':
      return renderBooleanProperty(context, property, panel)
    case 'object':
      return renderObjectProperty(context, property, panel)
    case 'array':
      return undefined
    case undefined:
      return Array.isArray(schema?.anyOf) ? renderAnyOfProperty(context, property, panel) : undefined
    default:
      throw new Error(`Unsupported property type: ${schema?.type}`)
  }
}

/** The properties of an object follow the others without a frame; only its value holds them together. */
function renderObjectProperty(
  context: PropertyContext,
  { id, schema = {} }: SchemaProperty,
  panel: SchemaPanelContext,
): ValueGetter {
  const nested = listSchemaProperties(schema, panel.panelInput).flatMap((property) =>
    renderProperty(context, property, panel),
  )
  const value = Object.fromEntries(nested.map((read) => read()).map((each) => [each.id, each]))
  return () => ({ id, type: 'object', value })
}

/** A choice between forms of the value, with the controls of the chosen one below it. */
function renderAnyOfProperty(
  context: PropertyContext,
  property: SchemaProperty,
  panel: SchemaPanelContext,
): ValueGetter | undefined {
  const { id, schema = {} } = property
  const control = new PropertyControl(context, property, panel)
  const variants = listVariants(control, property)
  const options = variants.map(({ option }) => option)
  const chosen = renderSelect(context, control, options, control.initial(schema.default))
  const variant = variants.find(({ option }) => option === chosen)
  if (!variant?.property) return chosen && (() => ({ id, type: 'string', value: chosen.id }))
  const [read] = renderProperty(context, variant.property, panel)
  return read && (() => ({ ...read(), id }))
}
