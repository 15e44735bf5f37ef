import type { Host } from '../module/Host'

/** What the host's codec entries answer: a handle, or a code beside the text of an error. */
interface CodecAnswer {
  readonly value: number
  readonly error: string
}

export const codecCodes = { done: 0, refused: 1, failed: 2 } as const

/** Reads the answer at an address and frees it. */
export function takeAnswer({ memory }: Host, address: number | undefined): CodecAnswer {
  if (!address) return { value: 0, error: 'There is nothing here that could code videos and sounds.' }
  const [value = 0, text = 0] = memory.words.subarray(address >>> 2, (address >>> 2) + 2)
  const error = memory.readText(text)
  memory.release(text)
  memory.release(address)
  return { value, error }
}
