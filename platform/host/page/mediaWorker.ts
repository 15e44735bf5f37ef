/** The script of the worker that looks into films and sounds, so that the page goes on meanwhile. */
import { stillOf, takeInMedium, UnusableFile } from 'editor-kit/incoming'

export interface MediumToPlay {
  readonly address: string
  readonly name: string
}

export type MediumAnswer =
  { readonly still?: Blob; readonly hasSound: boolean } | { readonly problem: string } | { readonly failure: string }

async function play({ address, name }: MediumToPlay): Promise<MediumAnswer> {
  try {
    const file = await (await fetch(address)).blob()
    const { hasSound, size } = await takeInMedium(file, name)
    const still = size && (await stillOf(file))
    return { hasSound, ...(still && { still }) }
  } catch (error) {
    return error instanceof UnusableFile ? { problem: error.message } : { failure: String(error) }
  }
}

self.onmessage = async ({ data }: MessageEvent<MediumToPlay>) => self.postMessage(await play(data))
