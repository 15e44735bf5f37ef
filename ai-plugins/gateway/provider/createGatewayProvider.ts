/*
 * Joins a model's description, the editor's shared client and the spec of a kind into a provider.
 * The provider is returned before the schema has arrived, so whatever depends on the schema is
 * read from the description at the time of use. Whether the spec makes file outputs or text
 * outputs decides if there is a panel and how a generation runs.
 */
import type { GenerationProvider, ProviderFactory, SchemaPanel, TextOutput } from 'ai-plugins/core'
import { gatewayErrorNotification, getGatewayClient } from '../client'
import type { GatewayKindSpec, GatewayProviderOptions } from './GatewayKindSpec'
import { ModelDescription } from './ModelDescription'
import { inputReference } from './schemaDocument'

/** A provider for one model of the gateway. It is there at once, and learns from the gateway what its model takes. */
export function createGatewayProvider(
  modelId: string,
  options: GatewayProviderOptions,
  spec: GatewayKindSpec,
): ProviderFactory {
  // Checked at once, so a wrong spec fails where it is written and not when an editor loads the
  // provider.
  if (spec.quickActions && spec.resolveQuickActions)
    throw new Error(
      `createGatewayProvider('${modelId}'): 'quickActions' and 'resolveQuickActions' are mutually exclusive — received both.`,
    )
  return async ({ trelvo }) => {
    spec.onInitialize?.(trelvo)
    const client = getGatewayClient(trelvo, options)
    const id = `gateway/${modelId}`
    const model = new ModelDescription({ id: modelId, providerId: id, client, trelvo, spec, options })

    const provider: GenerationProvider = {
      id,
      kind: spec.kind,
      // A function, since the name may change from the model's id to the one in the schema.
      name: () => model.name,
      configuration: spec.configuration,
      input: {
        panel: 'createOutput' in spec ? schemaPanel(model, spec) : undefined,
        // A getter for the same reason: a plain value would freeze what was known before the
        // schema came.
        get quickActions() {
          return model.quickActions
        },
      },
      output: {
        abortable: true,
        middleware: options.middlewares ?? [],
        history: options.history ?? '@zelvan/indexedDB',
        notification: { error: gatewayErrorNotification() },
        generate: async (input, { abortSignal }) => {
          const sent = spec.processInput ? await spec.processInput(input, client, trelvo) : input
          // Texts are handed on as a stream while they grow; a file is awaited and handed over
          // once.
          if ('createStreamOutput' in spec)
            return outputsOf(client.generateStream(modelId, sent, { abortSignal }), spec.createStreamOutput)
          const { outputFilter } = spec
          return spec.createOutput(await client.generate(modelId, sent, { abortSignal, outputFilter }))
        },
      },
    }
    if (options.debug) console.log('Created Gateway Provider:', provider)
    return provider
  }
}

const schemaPanel = (
  model: ModelDescription,
  { getBlockInput, userFlow = 'placeholder' }: Pick<SchemaPanel, 'getBlockInput' | 'userFlow'>,
): SchemaPanel => ({
  type: 'schema',
  document: () => model.document(),
  inputReference,
  includeHistoryLibrary: true,
  orderExtensionKeyword: 'x-property-order',
  get renderCustomProperty() {
    return model.renderers
  },
  getBlockInput,
  userFlow,
})

/**
 * The loop doesn't see the value that the text stream returns, so the last output is kept and
 * returned as the result. If no text was given, that result is undefined.
 */
async function* outputsOf(texts: AsyncIterable<string>, createOutput: (text: string) => TextOutput) {
  let last: TextOutput | undefined
  for await (const text of texts) {
    last = createOutput(text)
    yield last
  }
  return last
}
