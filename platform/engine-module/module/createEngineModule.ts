import CanvasKitInit, { type CanvasKit } from 'canvaskit-wasm/full'
import type { EngineModule, ModuleCallbacks, ModuleOptions } from 'editor-kit/module'
import { createNativeEngine } from '../parts'
import { loadDataPackage, withWasmFile } from './files'
import { Host } from './Host'

/** Calls back whoever the engine's own number stands for: codec calls bring it last, capability calls first. */
function callbacks(host: Host): ModuleCallbacks {
  const byLast =
    (name: keyof ModuleCallbacks) =>
    (...parameters: readonly unknown[]) =>
      forward(name, parameters.at(-1), parameters)
  const byFirst =
    (name: keyof ModuleCallbacks) =>
    (...parameters: readonly unknown[]) =>
      forward(name, parameters[0], parameters)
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
  const [kit, files] = await Promise.all([
    withWasmFile(options, (address) => CanvasKitInit({ locateFile: () => address })),
    loadDataPackage(options),
  ])
  const host = new Host(options, files)
  return moduleObject(host, kit)
}

function moduleObject(host: Host, kit: CanvasKit): EngineModule {
  const { memory } = host
  return {
    ...callbacks(host),
    get bytes() {
      return memory.bytes
    },
    get words() {
      return memory.words
    },
    get floats() {
      return memory.floats
    },
    get graphics() {
      return host.graphics
    },
    get ozm_settings_forceWebGL1() {
      return host.forceWebGL1
    },
    set ozm_settings_forceWebGL1(force) {
      host.forceWebGL1 = force
    },
    textures: host.textures,
    renderTargets: host.renderTargets,
    _malloc: (size) => memory.allocate(size),
    _free: (address) => memory.release(address),
    readText: (address, maxBytes) => memory.readText(address, maxBytes),
    readInteger: (address) => memory.words[address >>> 2]! | 0,
    handleOf: (value) => host.handleOf(value),
    valueBehind: (handle) => host.valueBehind(handle),
    createEngine(_target, audioOutput) {
      host.playsSound = audioOutput !== 'none'
      return createNativeEngine(kit, host)
    },
  }
}
