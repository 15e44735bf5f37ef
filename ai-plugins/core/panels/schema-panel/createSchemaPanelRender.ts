/*
 * Gives the function that draws a schema panel on each render: the controls go into one section,
 * their values are read back and turned into the provider's input, and the generate section
 * follows with that input. The order matters, as the getters exist only once the controls are
 * drawn.
 */
import type {
  Generate,
  PanelRenderFunction,
  PropertyValue,
  ProviderPanelContext,
  SchemaPanel,
  ValueGetter,
} from '../../contract'
import { renderGenerateSection } from '../../flows'
import { renderProperty } from '../../properties'
import type { PanelSchema } from './resolveInputReference'

/** Draws a control for each property of a schema, and asks the provider with what stands in them. */
export function createSchemaPanelRender(
  { inputSchema, properties }: PanelSchema,
  panel: ProviderPanelContext<SchemaPanel>,
  generate: Generate,
): PanelRenderFunction {
  const { provider, panelInput, options, config } = panel
  const { includeHistoryLibrary = true, userFlow, getBlockInput } = panelInput
  return (context) => {
    const getters: ValueGetter[] = []
    context.builder.Section(`${provider.id}.schema.section`, {
      children() {
        for (const property of properties) getters.push(...renderProperty({ ...context, properties }, property, panel))
      },
    })
    // Read after the section, because its `children` fills the list of getters.
    const values = getters.map((read) => read())
    const input = inputOf(values)
    // These join what the schema itself requires; an id named by both is kept once.
    const required = values.filter((value) => value.required).map(({ id }) => id)
    renderGenerateSection(
      context,
      provider,
      generate,
      () => ({ input }),
      getBlockInput,
      {
        ...options,
        includeHistoryLibrary,
        requiredInputs: [...new Set([...(inputSchema.required ?? []), ...required])],
        createPlaceholderBlock: userFlow === 'placeholder',
      },
      config,
    )
  }
}

/**
 * Nested values go in under their own `id`: a `size` of type 'object' that holds a `width` of 3
 * becomes `{ size: { width: 3 } }`.
 */
const inputOf = (values: readonly PropertyValue[]): Record<string, unknown> =>
  Object.fromEntries(
    values.map(({ id, type, value }) => [
      id,
      type === 'object' ? inputOf(Object.values(value as Record<string, PropertyValue>)) : value,
    ]),
  )
