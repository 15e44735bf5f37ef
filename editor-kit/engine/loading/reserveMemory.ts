import { isIOSWebKit } from './webView'

const pagesPerMegabyte = 16

interface ReservedMemory {
  readonly memory: WebAssembly.Memory
  readonly maximumBytes: number
}

/** Sizes to try in turn, in MiB: a device may refuse a large reservation, and iOS grows a small one badly. */
export function memoryAttempts(maximum: number, isIOS: boolean): { maximum: number; initial: number }[] {
  const maxima = new Set([maximum, 2048, 1024].filter((size) => size <= maximum))
  return [...maxima].flatMap((size) => (isIOS ? [512, 32] : [32]).map((initial) => ({ maximum: size, initial })))
}

export function reserveMemory(maximumMegabytes: number): ReservedMemory {
  let failure: unknown
  for (const { maximum, initial } of memoryAttempts(maximumMegabytes, isIOSWebKit)) {
    try {
      const memory = new WebAssembly.Memory({
        initial: initial * pagesPerMegabyte,
        maximum: maximum * pagesPerMegabyte,
      })
      return { memory, maximumBytes: maximum * 1_048_576 }
    } catch (error) {
      failure = error
    }
  }
  throw failure
}
