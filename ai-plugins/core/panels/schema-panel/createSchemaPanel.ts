/*
 * Turns a provider's schema document into a panel, at once if the document is at hand, or after
 * loading if it is a promise. The loading state is a local variable shared by the loader and the
 * render function, and a global flag makes the panel draw again when that state changes. The panel
 * then shows the spinner, the failure with its retry button, or the finished controls.
 */
import { messageOf } from 'basics/words'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { Generate, OpenApiDocument, PanelRenderFunction, ProviderPanelContext, SchemaPanel } from '../../contract'
import { registerSchemaLabels } from '../../properties'
import { createSchemaPanelRender } from './createSchemaPanelRender'
import { readPanelDocument, resolveInputReference } from './resolveInputReference'

/**
 * The render function exists only in the loaded state and the message only in the failed one, so
 * neither can be used too early.
 */
type Loading =
  | { readonly type: 'loading' }
  | { readonly type: 'failed'; readonly message: string }
  | { readonly type: 'loaded'; readonly render: PanelRenderFunction }

/** A panel whose controls come from a schema. While that is on its way there is a spinner, and a way to try again if it doesn't come. */
export function createSchemaPanel(context: ProviderPanelContext<SchemaPanel>, generate: Generate): PanelRenderFunction {
  const { provider, panelInput, options, config } = context
  if (config.debug) console.log(`Provider: ${provider.id} (schema-based)`)
  // Labels are registered before the render function is made. For a document at hand an error in
  // here goes to the caller; for a loaded one it ends up in the failed state.
  const prepare = (document: OpenApiDocument): PanelRenderFunction => {
    const schema = resolveInputReference(document, panelInput, config.debug)
    registerSchemaLabels(schema.properties, provider, options.trelvo)
    return createSchemaPanelRender(schema, context, generate)
  }
  // Read once, when the panel is made and not when it is first opened.
  const first = readPanelDocument(panelInput)
  if (!(first instanceof Promise)) return prepare(first)

  const id = `${provider.id}.schema`
  let loading: Loading = { type: 'loading' }
  /** The panel reads it, and so is drawn again when loading begins or ends. */
  const announce = (isLoading: boolean) =>
    options.trelvo.ui.experimental.setGlobalStateValue(`${id}.loading`, isLoading)
  const load = async (ask: () => OpenApiDocument | Promise<OpenApiDocument>) => {
    // Set before the flag, so that a drawing caused by the flag finds the spinner state and not
    // the old failure.
    loading = { type: 'loading' }
    announce(true)
    try {
      loading = { type: 'loaded', render: prepare(await ask()) }
    } catch (error) {
      // Catches a failed download as well as a document that can't be turned into a panel.
      loading = { type: 'failed', message: messageOf(error) }
    }
    // Comes after `loading` has its final value; the other way round, the panel could be drawn
    // again with the spinner and stay so.
    announce(false)
  }
  // Passes on the promise that is already under way, so the document isn't asked for twice.
  void load(() => first)

  return (render) => {
    // The value isn't used, but without this read the end of loading wouldn't reach the panel.
    render.experimental.global(`${id}.loading`)
    if (loading.type === 'loaded') loading.render(render)
    else if (loading.type === 'failed')
      renderFailure(render, id, loading.message, () => load(() => readPanelDocument(panelInput)))
    else render.builder.Spinner(`${id}.loading`, { label: 'zv.zelvan.plugin-ai-generation-web.schema.loading.label' })
  }
}

/**
 * Shows the error's own message under a translated title. The retry reads the document anew, since
 * a rejected promise stays rejected.
 */
function renderFailure({ builder }: BuilderRenderContext, id: string, message: string, retry: () => void) {
  builder.Section(`${id}.error`, {
    children() {
      builder.Text(`${id}.error.title`, { content: 'zv.zelvan.plugin-ai-generation-web.schema.error.title' })
      builder.Text(`${id}.error.details`, { content: message })
      builder.Button(`${id}.error.retry`, {
        label: 'zv.zelvan.plugin-ai-generation-web.schema.error.retry',
        onClick: retry,
      })
    },
  })
}
