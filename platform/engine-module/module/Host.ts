import type { HostEntries, ModuleCallbacks, ModuleOptions, RenderTarget } from 'editor-kit/module'
import { Failure } from '../native/Failure'
import { ExchangeMemory } from './ExchangeMemory'
import { type ModuleFile, readModuleFile } from './files'

/** What the engine shares with the web view around it: the host's entries, and the tables through which both reach things. */
export class Host {
  readonly entries: Partial<HostEntries>
  readonly memory: ExchangeMemory
  /** The data package: fonts and pictures by their `bundle:` addresses. */
  readonly files: ReadonlyMap<string, Uint8Array>
  /** By whole numbers from 1: the names by which the host's entries take textures. */
  readonly textures = new Map<number, WebGLTexture>()
  /** `!canvas` is drawn into and read by the video encoder. */
  readonly renderTargets = new Map<string, RenderTarget>()
  /** Who is called back, by the number that the engine gave with the request: a codec object's or a detection's. */
  readonly services = new Map<number, Partial<ModuleCallbacks>>()
  /** The WebGL 2 context that is drawn into, once there is a canvas. */
  graphics: WebGL2RenderingContext | undefined
  forceWebGL1 = false
  /** Engines that only export play nothing. */
  playsSound = true
  /** Whether the web view can do something, as far as it has been measured. */
  readonly capabilities = new Map<string, boolean>()
  private readonly detections = new Map<string, Promise<void>>()
  private readonly measured = new Set<string>()
  private readonly options: ModuleOptions
  private readonly values = new Map<number, unknown>()
  private lastNumber = 0

  constructor(options: ModuleOptions, files: ReadonlyMap<string, Uint8Array>) {
    this.entries = options.wasmImports
    this.memory = new ExchangeMemory(options.wasmMemory, options.wasmMemoryMaximumBytes)
    this.files = files
    this.options = options
  }

  readModuleFile(file: ModuleFile): Promise<Uint8Array<ArrayBuffer>> {
    return readModuleFile(file, this.options)
  }

  /** Calls an entry of the host library; there is none outside a web view. */
  call<Name extends keyof HostEntries>(
    name: Name,
    ...parameters: Parameters<HostEntries[Name]>
  ): ReturnType<HostEntries[Name]> | undefined {
    const entry = this.entries[name] as
      | ((...parameters: Parameters<HostEntries[Name]>) => ReturnType<HostEntries[Name]>)
      | undefined
    return entry?.(...parameters)
  }

  /** Calls an entry without which nobody would have come so far. */
  need<Name extends keyof HostEntries>(
    name: Name,
    ...parameters: Parameters<HostEntries[Name]>
  ): NonNullable<ReturnType<HostEntries[Name]>> {
    const answer = this.call(name, ...parameters)
    if (answer === undefined || answer === null) throw new Failure(`The host library has no answer to "${name}".`)
    return answer
  }

  /** For whatever exists only where a canvas is. */
  needGraphics(): WebGL2RenderingContext {
    if (!this.graphics) throw new Failure('There is no canvas to draw on.')
    return this.graphics
  }

  /** For failures that nobody waits for. */
  report(error: unknown): void {
    this.options.printErr(error instanceof Error ? (error.stack ?? error.message) : String(error))
  }

  has(name: keyof HostEntries): boolean {
    return this.entries[name] !== undefined
  }

  /** A number above 0 that no other request, texture or value of this engine has. */
  nextNumber(): number {
    return ++this.lastNumber
  }

  /** The longest side of a picture that can be drawn. */
  get maxTextureSize(): number {
    return this.graphics?.getParameter(this.graphics.MAX_TEXTURE_SIZE) ?? 16_384
  }

  /** Measures groups of capabilities. It ends in every case, also where there is no host to ask. */
  async detect(groups: readonly string[]): Promise<void> {
    await Promise.all(groups.map((group) => this.detectOnce(group)))
  }

  /** What nobody has reported by then is not there. */
  isMeasured(groups: readonly string[]): boolean {
    return groups.every((group) => this.measured.has(group))
  }

  /** Trying out codecs takes a second, and their web view stays the same. */
  private detectOnce(group: string): Promise<void> {
    const known = this.detections.get(group)
    if (known) return known
    const detection = this.detectGroup(group).then((isAnswered) => {
      if (isAnswered) this.measured.add(group)
      else this.detections.delete(group)
    })
    this.detections.set(group, detection)
    return detection
  }

  /** False when the host has given up before every question was answered. */
  private detectGroup(group: string): Promise<boolean> {
    const token = this.nextNumber()
    return new Promise<boolean>((resolve) => {
      if (!this.has('importCapabilityDetect')) return resolve(true)
      this.services.set(token, {
        ozm_capability_onProbed: (_token, name, supported) => void this.capabilities.set(name, supported),
        ozm_capability_onProbesComplete: (_token, _group, isAnswered) => resolve(Boolean(isAnswered)),
      })
      const name = this.memory.writeText(group)
      this.call('importCapabilityDetect', token, name)
      this.memory.release(name)
    }).finally(() => this.services.delete(token))
  }

  /** Keeps a script value for an entry that takes numbers only. */
  handleOf(value: unknown): number {
    const handle = this.nextNumber()
    this.values.set(handle, value)
    return handle
  }

  valueBehind(handle: number): unknown {
    return this.values.get(handle)
  }

  /** The value again; its number is free from now on. */
  take(handle: number): unknown {
    const value = this.values.get(handle)
    this.values.delete(handle)
    return value
  }
}
