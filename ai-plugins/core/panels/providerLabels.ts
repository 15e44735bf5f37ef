import { type GenerationKind, type GenerationProvider, kindPrefix } from '../contract'

/** How a provider is called where one can be chosen. */
export const providerDisplayName = ({ id, name }: GenerationProvider): string =>
  (typeof name === 'function' ? name() : name) ?? id

const sharedPrefix = 'zv.zelvan.plugin-ai-generation-web'

/** The keys under which a text of a kind's panels may stand: a host's own before the core's, the kind's before the shared. */
export const panelLabelKeys = (kind: GenerationKind, suffix: string): readonly string[] => [
  `${kindPrefix(kind)}.${suffix}`,
  `${sharedPrefix}.${suffix}`,
  `${kindPrefix(kind)}.defaults.${suffix}`,
  `${sharedPrefix}.defaults.${suffix}`,
]
