/*
 * Assembles the module object through which an engine loader reaches the drawing library and one
 * host. The library and the data files are awaited first, then the host is built around the files,
 * and a module instance takes both. Its members keep no state of their own: memory, handles and
 * graphics are read from the host at each access. Calls from native services go the other way,
 * from callbacks through the host's table of services to the one whose number they carry.
 */
import type { CanvasKit } from 'canvaskit-wasm'
import type { EngineModule, ModuleCallbacks, ModuleOptions } from 'editor-kit/module'
import { createNativeEngine } from '../parts'
import { startDrawingLibrary } from './drawingLibrary'
import { loadDataPackage } from './files'
import { Host } from './Host'

/** Calls back whoever the engine's own number stands for: codec calls bring it last, capability calls first. */
function callbacks(host: Host): ModuleCallbacks {
  // Both wrappers pass on the full parameter list, number included; they differ only in where they
  // look for that number.
  const byLast =
    (name: keyof ModuleCallbacks) =>
    (...parameters: readonly unknown[]) =>
      forward(name, parameters.at(-1), parameters)
  const byFirst =
    (name: keyof ModuleCallbacks) =>
    (...parameters: readonly unknown[]) =>
      forward(name, parameters[0], parameters)
  // A number without a registered service, or a service without this callback, makes the call end
  // quietly. Services are looked up anew at each call, so they may come and go after the module is
  // made.
  const forward = (name: keyof ModuleCallbacks, service: unknown, parameters: readonly unknown[]) =>
    (host.services.get(service as number)?.[name] as ((...parameters: readonly unknown[]) => void) | undefined)?.(
      ...parameters,
    )
  return {
    ozm_codec_onOutputDecodedVideoFrame: byLast('ozm_codec_onOutputDecodedVideoFrame'),
    ozm_codec_onVideoEncoderConfigured: byLast('ozm_codec_onVideoEncoderConfigured'),
    ozm_codec_onFinalizedVideoEncoding: byLast('ozm_codec_onFinalizedVideoEncoding'),
    ozm_codec_onFinalizedAudioEncoding: byLast('ozm_codec_onFinalizedAudioEncoding'),
    ozm_codec_onOutputEncodedVideoChunk: byLast('ozm_codec_onOutputEncodedVideoChunk'),
    ozm_codec_onOutputEncodedAudioChunk: byLast('ozm_codec_onOutputEncodedAudioChunk'),
    ozm_codec_onAudioEncoderConfig: byLast('ozm_codec_onAudioEncoderConfig'),
    ozm_codec_onVideoEncoderFailed: byLast('ozm_codec_onVideoEncoderFailed'),
    ozm_codec_onAudioEncoderRejected: byLast('ozm_codec_onAudioEncoderRejected'),
    ozm_codec_onAudioEncoderFailed: byLast('ozm_codec_onAudioEncoderFailed'),
    ozm_capability_onProbed: byFirst('ozm_capability_onProbed'),
    ozm_capability_onProbesComplete: byFirst('ozm_capability_onProbesComplete'),
  }
}

/** The factory that the engine loader calls. */
export async function createEngineModule(options: ModuleOptions): Promise<EngineModule> {
  // Both loads run side by side. If either fails, the promise rejects before a host exists.
  const [kit, files] = await Promise.all([startDrawingLibrary(options), loadDataPackage(options)])
  const host = new Host(options, files)
  // The instance has to be the target: `Object.assign` copies own properties only, so the getters
  // on the prototype would be lost if it were a source.
  return Object.assign(new Module(kit, host), callbacks(host))
}

/** A class and no object with getters of its own: web views hold on to those, and with them to a whole engine that has gone. */
class Module implements Omit<EngineModule, keyof ModuleCallbacks> {
  constructor(
    private readonly kit: CanvasKit,
    private readonly host: Host,
  ) {}

  get bytes() {
    return this.host.memory.bytes
  }

  get words() {
    return this.host.memory.words
  }

  get floats() {
    return this.host.memory.floats
  }

  get graphics() {
    return this.host.graphics
  }

  get textures() {
    return this.host.textures
  }

  get renderTargets() {
    return this.host.renderTargets
  }

  get ozm_settings_forceWebGL1() {
    return this.host.forceWebGL1
  }

  set ozm_settings_forceWebGL1(force) {
    this.host.forceWebGL1 = force
  }

  _malloc(size: number) {
    return this.host.memory.allocate(size)
  }

  _free(address: number) {
    this.host.memory.release(address)
  }

  readText(address: number, maxBytes?: number) {
    return this.host.memory.readText(address, maxBytes)
  }

  /**
   * Turns a byte address into an index of four-byte words, so 12 reads word 3, and so does 14,
   * since the low two bits are dropped. `| 0` makes the word signed: 0xFFFFFFFF comes back as -1.
   */
  readInteger(address: number) {
    // biome-ignore lint/style/noNonNullAssertion: addresses are those of the memory.
    return this.host.memory.words[address >>> 2]! | 0
  }

  handleOf(value: unknown) {
    return this.host.handleOf(value)
  }

  valueBehind(handle: number) {
    return this.host.valueBehind(handle)
  }

  createEngine(_target: string, audioOutput: string) {
    // Set before the host is handed on, so that the engine finds the choice already made. Every
    // value except 'none' turns sound on.
    this.host.playsSound = audioOutput !== 'none'
    return createNativeEngine(this.kit, this.host)
  }
}
