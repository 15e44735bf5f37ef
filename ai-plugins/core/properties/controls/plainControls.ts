/*
 * Draws the controls for texts, numbers and yes-or-no values. Each function works out an initial
 * value of the right type, draws a builder input with it and returns a getter. Input and getter go
 * through the same `PropertyControl` with the same initial value, so both refer to one stored
 * value.
 */
import type { PropertyContext, SchemaProperty, ValueGetter } from '../../contract'
import { PropertyControl, type SchemaPanelContext } from '../PropertyControl'
import { isNumber, readBuilderExtension, readText } from '../schema/readSchema'

type RenderProperty = (context: PropertyContext, property: SchemaProperty, panel: SchemaPanelContext) => ValueGetter

/** A line of text, or room for a prompt where the schema asks for it. */
export const renderStringProperty: RenderProperty = (context, property, panel) => {
  const { schema = {} } = property
  const control = new PropertyControl(context, property, panel)
  const initial = readText(control.initial(schema.default)) ?? ''
  const input = control.input(initial)
  if (readBuilderExtension(schema)?.component === 'TextArea')
    context.builder.PromptInput(control.id, { ...input, placeholder: control.label('placeholder', '') })
  else context.builder.TextInput(control.id, input)
  return control.getter('string', initial)
}

/** A slider between two bounds, else a field. */
export const renderNumberProperty: RenderProperty = (context, property, panel) => {
  const { schema = {} } = property
  const control = new PropertyControl(context, property, panel)
  const { minimum, maximum, default: byDefault, 'x-zelvan-step': givenStep } = schema
  const [min, max] = [minimum, maximum].map((bound) => (isNumber(bound) ? bound : undefined))
  // Without a default the lower bound is the start, else the upper, else 0: bounds 1 and 10 give
  // 1, a lone maximum of 10 gives 10.
  const base = [byDefault, min, max].find(isNumber) ?? 0
  const configured = control.initial(base)
  // A configured value may be of any type; one that isn't a number gives way to the base.
  const initial = isNumber(configured) ? configured : base
  const input = control.input(initial)
  // Equal or reversed bounds leave a slider no room, so they get the field.
  if (min !== undefined && max !== undefined && min < max) {
    const usualStep = schema.type === 'integer' ? 1 : 0.1
    // A given step of zero or less is passed over for the usual one.
    const step = isNumber(givenStep) && givenStep > 0 ? givenStep : usualStep
    context.builder.Slider(control.id, { ...input, min, max, step })
  } else context.builder.NumberInput(control.id, { ...input, min, max })
  return control.getter('integer', initial)
}

export const renderBooleanProperty: RenderProperty = (context, property, panel) => {
  const control = new PropertyControl(context, property, panel)
  const initial = Boolean(control.initial(property.schema?.default, false))
  context.builder.Checkbox(control.id, control.input(initial))
  return control.getter('boolean', initial)
}
