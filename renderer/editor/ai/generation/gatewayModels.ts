import type { GeneratedMedium } from '../../setups/Setup'

export const gatewayUrl = 'brisel://gateway'

const histories = 'zv.zelvan.brisel.ai.history'

/** What the gateway can be asked for, in the order in which it is offered. `model` is the usual one. */
const capabilityTable = [
  { id: 'text2text', medium: 'text', model: 'anthropic/claude-sonnet-4.6', history: false },
  { id: 'text2image', medium: 'image', model: 'google/nano-banana-2', history: `${histories}.image` },
  { id: 'image2image', medium: 'image', model: 'google/nano-banana-2-edit', history: `${histories}.image` },
  { id: 'text2video', medium: 'video', model: 'google/veo-3.1-fast', history: `${histories}.video` },
  { id: 'image2video', medium: 'video', model: 'google/veo-3.1-fast', history: `${histories}.video` },
  { id: 'text2speech', medium: 'speech', model: 'elevenlabs/eleven-v3-tts', history: `${histories}.audio` },
] as const satisfies readonly { readonly medium: GeneratedMedium; readonly [field: string]: unknown }[]

type Capability = (typeof capabilityTable)[number]

export const capabilitiesFor = (media: readonly GeneratedMedium[]): readonly Capability[] =>
  capabilityTable.filter(({ medium }) => media.includes(medium))

/** Offered without the gateway's word that they are there. */
const alwaysThere: readonly GeneratedMedium[] = ['text', 'image']

/** The account can't be used, so that asking for anything would be in vain. */
class GatewayAnswerError extends Error {
  constructor(readonly status: number) {
    super(`The gateway answered ${status}.`)
  }
}

export interface GatewayModels {
  /** Their ids, the usual one of each capability first. */
  readonly ids: ReadonlyMap<Capability, readonly string[]>
  /** The gateway has told them. Otherwise they are those that are always there. */
  readonly isListed: boolean
}

/** The models that a design of these media may use. */
export async function loadGatewayModels(media: readonly GeneratedMedium[]): Promise<GatewayModels> {
  const listed = await askForModels()
  const idsOf = ({ id, medium, model }: Capability): readonly string[] => {
    if (!listed) return alwaysThere.includes(medium) ? [model] : []
    return usualFirst(readIds(listed[id]), model)
  }
  const ids = capabilitiesFor(media).map((capability) => [capability, idsOf(capability)] as const)
  return { ids: new Map(ids.filter(([, { length }]) => length > 0)), isListed: listed !== null }
}

const firstPause = 2000
const longestPause = 60_000

/** Asks again, less and less often, until the gateway tells its models or nobody wants them any more. */
export async function awaitGatewayModels(
  media: readonly GeneratedMedium[],
  isWanted: () => boolean,
): Promise<GatewayModels | undefined> {
  for (let pause = firstPause; ; pause = Math.min(2 * pause, longestPause)) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    if (!isWanted()) return undefined
    const models = await loadGatewayModels(media).catch(() => undefined)
    if (models?.isListed) return models
  }
}

async function askForModels(): Promise<Readonly<Record<string, unknown>> | null> {
  const answer = await fetch(`${gatewayUrl}/v1/models?groupBy=capability`).catch(() => null)
  if (answer?.status === 401 || answer?.status === 402) throw new GatewayAnswerError(answer.status)
  const listed: unknown = answer?.ok ? await answer.json().catch(() => null) : null
  return typeof listed === 'object' ? (listed as Readonly<Record<string, unknown>> | null) : null
}

const readIds = (models: unknown): readonly string[] =>
  Array.isArray(models) ? models.map((model) => model?.id).filter((id) => typeof id === 'string') : []

/** A model may be listed under a longer id than the one by which it is known here. */
function usualFirst(ids: readonly string[], usual: string): readonly string[] {
  const first = ids.find((id) => id === usual) ?? ids.find((id) => id.startsWith(usual))
  return first === undefined ? ids : [first, ...ids.filter((id) => id !== first)]
}
