/*
 * Builds the table of time methods for blocks: durations, trims, playback, sound, resources,
 * animations and transitions. Entries state how a method is marked and which parameters it takes,
 * in order; parameters used by several entries are made once at the top. Where the caller's form
 * differs from the engine's, a converter sits on the entry: left-out options get their defaults,
 * PDF colour spaces turn into codes on the way in and back into names on the way out, and a video
 * element is resized before its frame is taken.
 */
import type {
  AudioFromVideoOptions as AllAudioFromVideoOptions,
  SplitOptions as AllSplitOptions,
  ImportedImageDefinition as NativeImageDefinition,
} from 'editor-kit/module'
import { boolean, object, optional } from 'superstruct'
import { call, read, readAlways, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import { block, blocks, flag, matching, number, text, unchecked } from '../frame/methods/parameters'
import { animationEasing } from '../values/enumerations'
import { type PDFColorSpace, pdfColorSpace, pdfColorSpaceCode } from '../values/pdfColorSpace'

export type SplitOptions = Partial<AllSplitOptions>
export type AudioFromVideoOptions = Partial<AllAudioFromVideoOptions>
/**
 * The same shape as the engine's definition, but with colour spaces by name, or undefined, in
 * place of the engine's codes.
 */
export type ImportedImageDefinition = NativeImageDefinition<PDFColorSpace | undefined>

const id = block('id')
/**
 * The methods that take audio out of a video work on its fill, so they don't share `id` with the
 * rest of the table.
 */
const videoFill = block('videoFillBlock')
const offset = number('offset')
const animation = block('animation')
/**
 * Both fades fall back to 'Linear' when no easing is given.
 */
const easing = matching('easing', animationEasing).or('Linear')
/**
 * Each name becomes an optional boolean, and superstruct's `object` refuses keys it doesn't know.
 * With the names of `audioOptions`, {} and { muteOriginalVideo: false } pass, while { mute: true }
 * fails.
 */
const flags = (...names: string[]) => object(Object.fromEntries(names.map((name) => [name, optional(boolean())])))

/**
 * The defaults stand in for undefined only, so { selectNewBlock: false } is sent as attachToParent
 * true, createParentTrackIfNeeded false, selectNewBlock false. A new option has to be added both
 * to the names and to the converter: `satisfies` covers the converter alone.
 */
const splitOptions = matching<SplitOptions>(
  'options',
  flags('attachToParent', 'createParentTrackIfNeeded', 'selectNewBlock'),
)
  .or({})
  .sentAs(
    ({ attachToParent = true, createParentTrackIfNeeded = false, selectNewBlock = true }: SplitOptions) =>
      ({ attachToParent, createParentTrackIfNeeded, selectNewBlock }) satisfies AllSplitOptions,
  )

const audioOptions = matching<AudioFromVideoOptions>('options', flags('keepTrimSettings', 'muteOriginalVideo'))
  .or({})
  .sentAs(
    ({ keepTrimSettings = true, muteOriginalVideo = true }: AudioFromVideoOptions) =>
      ({ keepTrimSettings, muteOriginalVideo }) satisfies AllAudioFromVideoOptions,
  )

/** When a block is shown, what it plays and how it comes and goes. */
export const timeMethods = describeMethods({
  hasDuration: call(id),
  supportsDuration: call(id),
  setDuration: write(id, number('duration')),
  getDuration: read(id),
  setPageDurationSource: write(block('page'), id),
  isPageDurationSource: read(id),
  supportsPageDurationSource: call(block('page'), id),
  removePageDurationSource: write(id),
  hasTimeOffset: call(id),
  supportsTimeOffset: call(id),
  setTimeOffset: write(id, offset),
  getTimeOffset: read(id),
  hasTrim: call(id),
  supportsTrim: call(id),
  setTrimOffset: write(id, offset),
  getTrimOffset: read(id),
  setTrimLength: write(id, number('length')),
  getTrimLength: read(id),
  split: write(id, number('atTime'), splitOptions),
  getTotalSceneDuration: read(block('scene')),

  setPlaying: write(id, flag('enabled')),
  isPlaying: readAlways(id),
  hasPlaybackTime: call(id),
  supportsPlaybackTime: call(id),
  setPlaybackTime: write(id, number('time')),
  getPlaybackTime: readAlways(id),
  isVisibleAtCurrentPlaybackTime: read(id),
  setSoloPlaybackEnabled: write(id, flag('enabled')),
  isSoloPlaybackEnabled: read(id),
  hasPlaybackControl: call(id),
  supportsPlaybackControl: call(id),
  setLooping: write(id, flag('looping')),
  isLooping: readAlways(id),
  setMuted: write(id, flag('muted')),
  isMuted: read(id),
  isForceMuted: read(id),
  setVolume: write(id, number('volume')),
  getVolume: read(id),
  setAudioFadeIn: write(id, number('duration'), easing),
  setAudioFadeOut: write(id, number('duration'), easing),
  setPlaybackSpeed: write(id, number('speed')),
  getPlaybackSpeed: read(id),

  forceLoadResources: write(blocks('ids')).abortable,
  forceLoadAVResource: write(id).abortable,
  setNativePixelBuffer: write(id, unchecked('buffer').sentAs(atOwnSize)),
  unstable_isAVResourceLoaded: read(id),
  getAVResourceTotalDuration: read(id),
  getVideoWidth: read(id),
  getVideoHeight: read(id),
  unstable_setImportedImageDefinition: write(
    id,
    unchecked<ImportedImageDefinition>('definition').sentAs(
      ({ colorSpace, declaredColorSpace, ...definition }: ImportedImageDefinition): NativeImageDefinition => ({
        ...definition,
        colorSpace: pdfColorSpaceCode(colorSpace),
        declaredColorSpace: pdfColorSpaceCode(declaredColorSpace),
      }),
    ),
  ),
  unstable_getImportedImageDefinition: read(id).as(fromNativeDefinition),
  getAudioTrackCountFromVideo: call(videoFill),
  getAudioInfoFromVideo: call(videoFill),
  createAudioFromVideo: write(videoFill, number('trackIndex'), audioOptions),
  createAudiosFromVideo: write(videoFill, audioOptions),
  createCaptionsFromURI: write(text('uri')).abortable,

  createAnimation: write(text('type')),
  supportsAnimation: call(id),
  setInAnimation: write(id, animation),
  setLoopAnimation: write(id, animation),
  setOutAnimation: write(id, animation),
  getInAnimation: read(id),
  getLoopAnimation: read(id),
  getOutAnimation: read(id),
  createTransition: write(text('type')),
  supportsTransition: read(id),
  setTransition: write(id, block('transition')),
  removeTransition: write(id),
  getTransition: read(id),
})

/**
 * Stays a function declaration because the table above uses it while the module loads; a `const`
 * down here would not be initialised yet. Null is passed on as null.
 */
function fromNativeDefinition(native: NativeImageDefinition | null): ImportedImageDefinition | null {
  if (!native) return null
  // The two colour spaces are taken out so that the spread carries all other fields over
  // unchanged.
  const { colorSpace, declaredColorSpace, ...definition } = native
  return {
    ...definition,
    colorSpace: pdfColorSpace(colorSpace),
    declaredColorSpace: pdfColorSpace(declaredColorSpace),
  }
}

/** The engine reads a frame at the size of its element, so that must be the size of the video. */
function atOwnSize(buffer: CanvasImageSource): CanvasImageSource {
  // Outside a browser page, as in a worker or Node, the class doesn't exist and a bare
  // `instanceof` would throw.
  if (typeof HTMLVideoElement !== 'undefined' && buffer instanceof HTMLVideoElement) {
    // This changes the caller's own element. A 1920 by 1080 video laid out at width 300 gets width
    // 1920 and height 1080. Until its metadata has loaded, videoWidth and videoHeight are 0.
    buffer.width = buffer.videoWidth
    buffer.height = buffer.videoHeight
  }
  return buffer
}
