import type { EngineModule } from 'editor-kit/module'
import { ModuleLink } from '../ModuleLink'

/** As much of an engine module as the host library needs: memory in which blocks follow one another. For tests. */
export function fakeModule(size = 1 << 16) {
  const memory = new ArrayBuffer(size)
  const bytes = new Uint8Array(memory)
  const words = new Uint32Array(memory)
  const freed: number[] = []
  let next = 8
  const module = {
    bytes,
    words,
    floats: new Float32Array(memory),
    _malloc(length: number) {
      const address = next
      if (address + length > size) return 0
      next = Math.ceil((address + length) / 8) * 8
      return address
    },
    _free: (address: number) => void freed.push(address),
    readText(address: number, length = Number.POSITIVE_INFINITY) {
      const end = bytes.indexOf(0, address)
      return new TextDecoder().decode(bytes.slice(address, Math.min(end, address + length)))
    },
    readInteger: (address: number) => words[address >>> 2]! | 0,
  }
  const link = new ModuleLink()
  link.attach(module as unknown as EngineModule)
  /** Address and length of a text, as most entries take it. */
  const text = (value: string): [number, number] => [link.newText(value), new TextEncoder().encode(value).length]
  return { module, link, text, freed }
}
