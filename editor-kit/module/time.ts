/*
 * Declares the calls that drive whatever in the engine runs over time, along with the records they
 * take and give; it is a contract without any logic. Blocks go in and out as plain numeric ids,
 * and times are seconds. Plain questions and changes return a `NativeResult`, while loading,
 * captions and thumbnails report through a callback and return an `OperationHandle`. Animations
 * and transitions are blocks too: one is created first, and its id is then given to a setter of
 * the block that it belongs to.
 */
import type { ByteCompletion, Completion, NativeFailure, NativeResult, NativeVector, OperationHandle } from './answers'
import type { AnimationEasing } from './names'
import type { BlockId } from './values'

/** Clips, playback, sound, animations and pictures over time. */
export interface TimeOperations {
  hasDuration(id: BlockId): NativeResult<boolean>
  supportsDuration(id: BlockId): NativeResult<boolean>
  getDuration(id: BlockId): NativeResult<number>
  setDuration(id: BlockId, duration: number): NativeResult
  hasTimeOffset(id: BlockId): NativeResult<boolean>
  supportsTimeOffset(id: BlockId): NativeResult<boolean>
  getTimeOffset(id: BlockId): NativeResult<number>
  setTimeOffset(id: BlockId, offset: number): NativeResult
  hasTrim(id: BlockId): NativeResult<boolean>
  supportsTrim(id: BlockId): NativeResult<boolean>
  /** Trims are played seconds at the present speed. */
  getTrimOffset(id: BlockId): NativeResult<number>
  /**
   * A number kept from before a change of speed means another place in the source, so read it
   * again or convert it.
   */
  setTrimOffset(id: BlockId, offset: number): NativeResult
  getTrimLength(id: BlockId): NativeResult<number>
  setTrimLength(id: BlockId, length: number): NativeResult
  /**
   * Both ids are plain numbers, so the compiler doesn't notice when they are swapped: the page
   * comes first.
   */
  supportsPageDurationSource(page: BlockId, id: BlockId): NativeResult<boolean>
  setPageDurationSource(page: BlockId, id: BlockId): NativeResult
  isPageDurationSource(id: BlockId): NativeResult<boolean>
  /** Takes the source or its page. */
  removePageDurationSource(id: BlockId): NativeResult
  getTotalSceneDuration(scene: BlockId): NativeResult<number>
  /** Answers the second part. `atTime` counts from the clip's start. */
  split(id: BlockId, atTime: number, options: SplitOptions): NativeResult<BlockId>

  setPlaying(id: BlockId, enabled: boolean): NativeResult
  isPlaying(id: BlockId): NativeResult<boolean>
  hasPlaybackTime(id: BlockId): NativeResult<boolean>
  supportsPlaybackTime(id: BlockId): NativeResult<boolean>
  getPlaybackTime(id: BlockId): NativeResult<number>
  setPlaybackTime(id: BlockId, time: number): NativeResult
  isVisibleAtCurrentPlaybackTime(id: BlockId): NativeResult<boolean>
  isSoloPlaybackEnabled(id: BlockId): NativeResult<boolean>
  setSoloPlaybackEnabled(id: BlockId, enabled: boolean): NativeResult
  hasPlaybackControl(id: BlockId): NativeResult<boolean>
  supportsPlaybackControl(id: BlockId): NativeResult<boolean>
  isLooping(id: BlockId): NativeResult<boolean>
  setLooping(id: BlockId, looping: boolean): NativeResult
  /**
   * False is not enough to tell that a block is heard, since `isForceMuted` can hold at the same
   * time.
   */
  isMuted(id: BlockId): NativeResult<boolean>
  setMuted(id: BlockId, muted: boolean): NativeResult
  /** Silent by rule, whatever `isMuted` says. */
  isForceMuted(id: BlockId): NativeResult<boolean>
  getVolume(id: BlockId): NativeResult<number>
  setVolume(id: BlockId, volume: number): NativeResult
  setAudioFadeIn(id: BlockId, duration: number, easing: AnimationEasing): NativeResult
  setAudioFadeOut(id: BlockId, duration: number, easing: AnimationEasing): NativeResult
  getPlaybackSpeed(id: BlockId): NativeResult<number>
  /**
   * Changes what trims mean: 10 seconds of the source are a trim length of 10 at speed 1, but of 5
   * at speed 2.
   */
  setPlaybackSpeed(id: BlockId, speed: number): NativeResult

  /** Ends when the blocks and all below them are settled, failed ones included. */
  forceLoadResources(ids: readonly BlockId[], done: Completion): OperationHandle
  /**
   * The handle comes back at once and says nothing of the outcome, which `done` brings.
   */
  forceLoadAVResource(id: BlockId, done: Completion): OperationHandle
  unstable_isAVResourceLoaded(id: BlockId): NativeResult<boolean>
  getAVResourceTotalDuration(id: BlockId): NativeResult<number>
  getVideoWidth(id: BlockId): NativeResult<number>
  getVideoHeight(id: BlockId): NativeResult<number>
  getAudioTrackCountFromVideo(videoFillBlock: BlockId): NativeResult<number>
  getAudioInfoFromVideo(videoFillBlock: BlockId): NativeResult<NativeVector<AudioTrackInfo>>
  createAudioFromVideo(
    videoFillBlock: BlockId,
    trackIndex: number,
    options: AudioFromVideoOptions,
  ): NativeResult<BlockId>
  /**
   * Takes no track index and answers a vector of blocks, where the call above answers a single
   * one.
   */
  createAudiosFromVideo(videoFillBlock: BlockId, options: AudioFromVideoOptions): NativeResult<NativeVector<BlockId>>
  /**
   * The ids of the new blocks arrive through `done`; what is returned is only the handle of the
   * operation.
   */
  createCaptionsFromURI(uri: string, done: Completion<NativeVector<BlockId>>): OperationHandle
  unstable_getImportedImageDefinition(id: BlockId): NativeResult<ImportedImageDefinition | null>
  /**
   * Takes no null, although the getter may answer it: a definition can be replaced through this
   * pair, but not cleared.
   */
  unstable_setImportedImageDefinition(id: BlockId, definition: ImportedImageDefinition): NativeResult
  /** Shows these pixels as the fill until the next load; they are not saved. */
  setNativePixelBuffer(id: BlockId, buffer: CanvasImageSource): NativeResult

  /** One report for each frame, never within the call; none after cancelling. */
  generateVideoThumbnailSequence(
    id: BlockId,
    thumbnailHeight: number,
    timeBegin: number,
    timeEnd: number,
    numberOfFrames: number,
    report: (frame: NativeVideoThumbnail | NativeFailure) => void,
  ): OperationHandle
  /**
   * Video and audio handles have the same type, so the compiler doesn't tell when one is given to
   * the other's cancelling call.
   */
  cancelVideoThumbnailSequenceGeneration(handle: OperationHandle): void
  /**
   * A report is either a chunk or a failure, and has to be told apart before `sampleData` is read.
   */
  generateAudioThumbnailSequence(
    id: BlockId,
    samplesPerChunk: number,
    timeBegin: number,
    timeEnd: number,
    numberOfSamples: number,
    numberOfChannels: number,
    report: (chunk: AudioThumbnail | NativeFailure) => void,
  ): OperationHandle
  cancelAudioThumbnailSequenceGeneration(handle: OperationHandle): void
  /** These three answer JPEG files. */
  getVideoFillThumbnail(id: BlockId, thumbnailHeight: number, done: ByteCompletion): OperationHandle
  /**
   * One picture holds the whole grid: 4 columns and 3 rows give 12 places.
   */
  getVideoFillThumbnailAtlas(
    id: BlockId,
    numberOfColumns: number,
    numberOfRows: number,
    thumbnailHeight: number,
    done: ByteCompletion,
  ): OperationHandle
  getPageThumbnailAtlas(
    id: BlockId,
    numberOfColumns: number,
    numberOfRows: number,
    thumbnailHeight: number,
    done: ByteCompletion,
  ): OperationHandle

  /**
   * Names no block to animate; the answered id is joined to one by the setter for in, loop or out.
   * As the type is any string, the compiler lets a misspelt one through.
   */
  createAnimation(type: string): NativeResult<BlockId>
  supportsAnimation(id: BlockId): NativeResult<boolean>
  getInAnimation(id: BlockId): NativeResult<BlockId>
  setInAnimation(id: BlockId, animation: BlockId): NativeResult
  getLoopAnimation(id: BlockId): NativeResult<BlockId>
  setLoopAnimation(id: BlockId, animation: BlockId): NativeResult
  getOutAnimation(id: BlockId): NativeResult<BlockId>
  setOutAnimation(id: BlockId, animation: BlockId): NativeResult
  createTransition(type: string): NativeResult<BlockId>
  supportsTransition(id: BlockId): NativeResult<boolean>
  getTransition(id: BlockId): NativeResult<BlockId>
  setTransition(id: BlockId, transition: BlockId): NativeResult
  /**
   * Only transitions have a call for removal here; the three kinds of animation have just getters
   * and setters.
   */
  removeTransition(id: BlockId): NativeResult
}

/**
 * No field is optional, so whoever calls `split` has to fill in any defaults beforehand.
 */
export interface SplitOptions {
  readonly attachToParent: boolean
  readonly createParentTrackIfNeeded: boolean
  readonly selectNewBlock: boolean
}

/**
 * Shared by the calls that make one audio block and several.
 */
export interface AudioFromVideoOptions {
  readonly keepTrimSettings: boolean
  readonly muteOriginalVideo: boolean
}

export interface AudioTrackInfo {
  readonly channels: number
  readonly sampleRate: number
  readonly duration: number
  readonly language: string
}

/** Colour spaces are 1 DeviceGray, 2 DeviceRGB, 3 DeviceCMYK, 4 ICCBased, 0 any other. */
export interface ImportedImageDefinition<ColorSpace = number> {
  /**
   * Numbers unless the type parameter says otherwise, in which case both fields change their form
   * together.
   */
  readonly colorSpace: ColorSpace
  readonly declaredColorSpace: ColorSpace
  /**
   * Any further field is let through as `unknown` and needs a check before use.
   */
  readonly [field: string]: unknown
}

export interface NativeVideoThumbnail {
  /**
   * Tells which frame this is, so a receiver needn't count reports.
   */
  readonly frameIndex: number
  readonly width: number
  readonly height: number
  /** RGBA bytes. The engine may use them again after the report. */
  readonly data: Uint8Array | Uint8ClampedArray
}

export interface AudioThumbnail {
  /**
   * The record doesn't name its number of channels, so the receiver must remember what it asked
   * for: with 2, place 7 of `sampleData` is the second channel of the fourth pair.
   */
  readonly chunkIndex: number
  /** Peaks from 0 to 1, channels interleaved. */
  readonly sampleData: Float32Array
}
