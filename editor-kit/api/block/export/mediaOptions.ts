/*
 * Defines the options of audio and video exports, checks them at run time and prepares the audio
 * ones for the engine. Both kinds share a set of fields, spread into either schema next to their
 * own. Video arguments may also come in an older form with the type and the callback first, which
 * is turned into the single options object. Defaults for the audio encoding are filled in at the
 * end; the video options leave here without any.
 */
import type { NativeAudioExportOptions } from 'editor-kit/module'
import { boolean, enums, func, number, object, optional, union } from 'superstruct'
import { checkArgument } from '../../frame/checkArgument'
import { checkEitherForm } from '../../frame/methods/legacyForms'
import type { AbortSignalLike } from '../../frame/operations'
import { abortSignal } from '../../values/schemas'
import { type AudioMimeType, audioMimeType, type VideoMimeType, videoMimeType } from './mimeTypes'

/**
 * `toNativeAudioOptions` hands these numbers to the engine as they are, so they can't be
 * renumbered freely.
 */
export enum AudioCodec {
  /** Resolved by who exports: what can be encoded differs between web views. */
  Auto = 0,
  AAC = 1,
  Opus = 2,
}

/**
 * Options name a preset by its key, `'System'` or `'Auto'`. The schema for `videoBitrate` lists
 * these keys again, so a new preset has to be added in both places.
 */
export enum VideoBitratePreset {
  /** Left to the platform. */
  System = 0,
  /** Chosen by size and frame rate. */
  Auto = -1,
}

type MediaProgress = (rendered: number, encoded: number, total: number) => void

interface MediaExportOptions {
  readonly onProgress?: MediaProgress
  /** Seconds. */
  readonly timeOffset?: number
  readonly duration?: number
  readonly audioCodec?: AudioCodec
  readonly abortSignal?: AbortSignalLike
}

export interface AudioExportOptions extends MediaExportOptions {
  readonly mimeType?: AudioMimeType
  readonly sampleRate?: number
  readonly numberOfChannels?: number
  /** The samples as they are, without a file around them. */
  readonly skipEncoding?: boolean
}

export interface VideoExportOptions extends MediaExportOptions {
  readonly mimeType?: VideoMimeType
  readonly h264Profile?: number
  readonly h264Level?: number
  readonly videoBitrate?: number | keyof typeof VideoBitratePreset
  readonly audioBitrate?: number
  readonly coverTimeOffset?: number
  readonly framerate?: number
  readonly targetWidth?: number
  readonly targetHeight?: number
}

/**
 * Kept as loose entries and not as a finished schema, because the older video form needs the same
 * set without `onProgress`.
 */
const common = {
  onProgress: optional(func()),
  timeOffset: optional(number()),
  duration: optional(number()),
  audioCodec: optional(number()),
  abortSignal: optional(abortSignal),
}

/**
 * Unknown keys are refused, so an audio export given a `framerate` fails the check.
 */
export const audioExportOptions = object({
  ...common,
  mimeType: optional(audioMimeType),
  sampleRate: optional(number()),
  numberOfChannels: optional(number()),
  skipEncoding: optional(boolean()),
})

const videoSettings = {
  h264Profile: optional(number()),
  h264Level: optional(number()),
  videoBitrate: optional(union([number(), enums(['System', 'Auto'])])),
  audioBitrate: optional(number()),
  coverTimeOffset: optional(number()),
  framerate: optional(number()),
  targetWidth: optional(number()),
  targetHeight: optional(number()),
}

export const videoExportOptions = object({ ...common, ...videoSettings, mimeType: optional(videoMimeType) })

/**
 * The older form takes the callback as an argument, so `onProgress` within its options must fail
 * as an unknown key. `_` merely takes the entry out.
 */
const { onProgress: _, ...commonWithoutProgress } = common
const videoOptionsWithoutType = optional(object({ ...commonWithoutProgress, ...videoSettings }))

/** The options, or the older form with the type and the callback before them. */
export type VideoExportArguments =
  | [options?: VideoExportOptions]
  | [
      mimeType: VideoMimeType | undefined,
      onProgress: MediaProgress | undefined,
      options?: Omit<VideoExportOptions, 'mimeType' | 'onProgress'>,
    ]

export function readVideoExportArguments(given: VideoExportArguments): VideoExportOptions {
  checkEitherForm(
    {
      signature: 'trelvo.engine.block.exportVideo(handle, options)',
      check: () => void checkArgument('options', given[0], optional(videoExportOptions)),
    },
    {
      signature: 'trelvo.engine.block.exportVideo(handle, mimeType, progressCallback, options)',
      check: () => {
        checkArgument('mimeType', given[0], optional(videoMimeType))
        checkArgument('progressCallback', given[1], optional(func()))
        checkArgument('options', given[2], videoOptionsWithoutType)
      },
    },
  )
  const [first, onProgress, rest] = given
  // `('video/mp4', undefined, { framerate: 30 })` becomes `{ mimeType: 'video/mp4', onProgress:
  // undefined, framerate: 30 }`. The spread at the end can't overwrite the first two, since the
  // check has refused both keys inside the options.
  return typeof first === 'object' ? first : { mimeType: first, onProgress, ...rest }
}

/**
 * Carries the encoding settings alone: `exportAudio` passes type, offset, duration and progress as
 * separate arguments. Empty options give 48000, 2 channels, encoded, with the codec left at
 * `Auto`.
 */
export const toNativeAudioOptions = ({
  sampleRate = 48000,
  numberOfChannels = 2,
  skipEncoding = false,
  audioCodec = AudioCodec.Auto,
}: AudioExportOptions): NativeAudioExportOptions => ({ sampleRate, numberOfChannels, skipEncoding, audioCodec })
