import type { NativeResult } from './answers'
import type { HostEntries } from './HostEntries'
import type { NativeEngine } from './NativeEngine'

/**
 * The module that carries an engine, with its memory and the tables that host and module share. Host entries exchange texts,
 * files and samples through that memory; its views are replaced when it grows, so they are read afresh at each use.
 */
export interface EngineModule extends ModuleCallbacks {
  readonly bytes: Uint8Array
  readonly words: Uint32Array
  readonly floats: Float32Array
  /** An address, or 0 when there is no room. */
  _malloc(size: number): number
  _free(address: number): void
  /** Up to a NUL, or as many bytes. */
  readText(address: number, maxBytes?: number): string
  readInteger(address: number): number

  /** The current WebGL 2 context, once there is a canvas. */
  readonly graphics: WebGL2RenderingContext | undefined
  /** By the texture names that the module hands out, whole numbers from 1. */
  readonly textures: Map<number, WebGLTexture>
  /** `!canvas` is drawn into, sized by the host and read by the video encoder. */
  readonly renderTargets: Map<string, RenderTarget>
  /** Keeps a script value for the module, which releases it, under a whole number above 0. */
  handleOf(value: unknown): number
  /** The value again, for as long as the module keeps it. */
  valueBehind(handle: number): unknown

  ozm_settings_forceWebGL1: boolean
  createEngine(target: '!canvas', audioOutput: string): NativeResult<NativeEngine>
}

export type RenderTarget = HTMLCanvasElement | OffscreenCanvas

/** What the loader gives to the module's factory. */
export interface ModuleOptions {
  /** Asked for the names that end in `.wasm` and `.data`. */
  locateFile(name: string, prefix: string): string
  /** The data package, when the host has it already; throws when the size isn't what the module was built for. */
  getPreloadedPackage?(name: string, size: number): ArrayBuffer | undefined
  /** The module's code, when another thread of the page has compiled it already. */
  readonly compiled?: WebAssembly.Module
  print(line: string): void
  printErr(line: string): void
  readonly wasmMemory: WebAssembly.Memory
  readonly wasmMemoryMaximumBytes: number
  /** Empty where there is no web view. */
  readonly wasmImports: Partial<HostEntries>
}

/** Rejects on a missing file, a wrong size or refused compilation. */
export type ModuleFactory = (options: ModuleOptions) => Promise<EngineModule>

/**
 * What the host library calls back. `codecService` is the module's own number for the codec object; blocks of bytes are freed
 * right after the call.
 */
export interface ModuleCallbacks {
  ozm_codec_onOutputDecodedVideoFrame(
    handle: number,
    decodedFrames: number,
    dropped: boolean,
    /** Microseconds. */
    timestamp: number,
    codecService: number,
  ): void
  ozm_codec_onVideoEncoderConfigured(handle: number, codecService: number): void
  ozm_codec_onFinalizedVideoEncoding(handle: number, codecService: number): void
  ozm_codec_onFinalizedAudioEncoding(handle: number, codecService: number): void
  ozm_codec_onOutputEncodedVideoChunk(handle: number, address: number, byteLength: number, codecService: number): void
  ozm_codec_onOutputEncodedAudioChunk(handle: number, address: number, byteLength: number, codecService: number): void
  /** Comes before the chunk that needs it. */
  ozm_codec_onAudioEncoderConfig(handle: number, address: number, byteLength: number, codecService: number): void
  ozm_codec_onVideoEncoderFailed(handle: number, message: string, codecService: number): void
  ozm_codec_onAudioEncoderRejected(handle: number, message: string, codecService: number): void
  ozm_codec_onAudioEncoderFailed(handle: number, message: string, codecService: number): void
  ozm_capability_onProbed(token: number, capability: string, supported: boolean): void
  ozm_capability_onProbesComplete(token: number, group: string, answered: boolean): void
}
