import type { AudioOutput, ProviderFactory } from 'ai-plugins/core'
import { createGatewayProvider, type GatewayKindSpec, type GatewayProviderOptions, promptLabel } from '../provider'
import { renderWaveformThumbnail } from './renderWaveformThumbnail'

const audioKind: GatewayKindSpec = {
  kind: 'audio',
  createOutput: describeClip,
  getBlockInput: async (input) => ({ audio: { label: promptLabel(input) } }),
  outputFilter: ({ content_type, type }) => !!content_type?.startsWith('audio/') || type === 'audio_url',
  // A clip has no place on the page before the person gives it one.
  userFlow: 'generation-only',
}

/** The clip with its length and a picture of its sound. A clip that can't be drawn is still a clip. */
async function describeClip(url: string): Promise<AudioOutput> {
  const answer = await fetch(url)
  if (!answer.ok) throw new Error(`Failed to fetch audio: ${answer.status}`)
  const file = await answer.blob()
  const address = URL.createObjectURL(file)
  try {
    const drawing = renderWaveformThumbnail(file, { width: 512, height: 128 }).catch(() => undefined)
    const [duration, thumbnail] = await Promise.all([durationOf(address), drawing])
    return { kind: 'audio', url, duration, ...(thumbnail && { thumbnailUrl: URL.createObjectURL(thumbnail) }) }
  } finally {
    URL.revokeObjectURL(address)
  }
}

const durationOf = (address: string): Promise<number> =>
  new Promise((resolve, reject) => {
    const player = new Audio()
    player.onloadedmetadata = () => resolve(player.duration)
    player.onerror = () => reject(new Error(`Failed to load audio metadata: ${player.error?.message}`))
    player.src = address
  })

/** A model that speaks. Its clips go to the history in the asset library. */
export const GatewayProvider =
  (modelId: string, options: GatewayProviderOptions = {}): ProviderFactory =>
  async ({ trelvo }) =>
    createGatewayProvider(modelId, options, audioKind)({ trelvo })

export default { GatewayProvider }
