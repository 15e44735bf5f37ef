/*
 * Picks the panel builder that fits the type of input a provider declares. Without a panel input,
 * or with an unknown type, the result is undefined and the provider has no panel.
 */
import type { CustomPanel, Generate, PanelRenderFunction, ProviderPanelContext, SchemaPanel } from '../contract'
import { createCustomPanel } from './createCustomPanel'
import { createSchemaPanel } from './schema-panel/createSchemaPanel'

/** The panel in which a person asks a provider for something, in the form that the provider declares. */
export async function createProviderPanel(
  context: ProviderPanelContext,
  generate: Generate,
): Promise<PanelRenderFunction | undefined> {
  const { panelInput, config } = context
  switch (panelInput?.type) {
    case undefined:
      return undefined
    case 'custom':
      // The cast is needed because switching on the nested `type` doesn't narrow `context` itself.
      return createCustomPanel(context as ProviderPanelContext<CustomPanel>, generate)
    case 'schema':
      return createSchemaPanel(context as ProviderPanelContext<SchemaPanel>, generate)
    default: {
      // Compiling fails here once a new panel type has no case above; at run time an unknown type
      // is skipped.
      const { type } = panelInput satisfies never as { readonly type: string }
      if (config.debug) console.warn(`Invalid panel input type '${type}' - skipping`)
      return undefined
    }
  }
}
