import type { GenerationInput, ProviderFactory } from 'ai-plugins/core'
import { createGatewayProvider, type GatewayProviderOptions } from '../provider'

/** The action has put its whole wish, and the text, into the prompt. */
const asMessage = { mapInput: ({ prompt }: GenerationInput) => ({ messages: [{ role: 'user', content: prompt }] }) }

const names = ['improve', 'fix', 'shorter', 'longer', 'changeTone', 'translate', 'changeTextTo']

/** A language model. It has no panel: it rewrites texts on the canvas, which grow as it answers. */
export const GatewayProvider = (modelId: string, options: GatewayProviderOptions = {}): ProviderFactory =>
  createGatewayProvider(modelId, options, {
    kind: 'text',
    createStreamOutput: (text) => ({ kind: 'text', text }),
    quickActions: { supported: Object.fromEntries(names.map((name) => [`zv.zelvan.${name}`, asMessage])) },
  })

export default { GatewayProvider }
