/*
 * Builds the part of the engine's operations that deals with playback, sound and media files.
 * Calls arrive with block ids, which are resolved to the block that really plays, be it the named
 * one or its fill. Facts about a file come from `media`, which has them only once it is loaded, so
 * lengths and counts fall back to 0 while sizes fail. Work that has to wait runs as a task that
 * reports to `done`. Changes of speed and sounds taken out of videos go through the two functions
 * at the end, which keep clip lengths and trims in step.
 */
import type {
  AnimationEasing,
  AudioFromVideoOptions,
  BlockId,
  ImportedImageDefinition,
  TimeOperations,
} from 'editor-kit/module'
import { newBlock } from '../blocks'
import { type Block, parentOf } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { accessors, keptValue, supporting } from '../properties'
import type { Capability } from '../schema'
import { readCaptions } from './captions/readCaptions'
import { fileOfMedium, isMedium, isVideoFill } from './fileOfMedium'
import { sizeOfMedium } from './medium/Medium'
import { nativePixels } from './nativePixels'
import { isForceMuted } from './sound/voices'

/** Speeds at which a medium can be played. */
const speeds = { slowest: 0.25, fastest: 10 }

/** Playing, sound, and what is known of videos and sounds. */
export function mediaOperations(engine: Engine) {
  const { answers, blocks, media, playback, tasks, times } = engine
  // Takes the capability first, so that one check can serve several operations.
  const supports = (capability: Capability) => (id: BlockId) => blocks.need(id).type.supports.has(capability)

  /** The medium itself, whichever block of the clip a caller names. */
  const mediumOf = (id: BlockId): Block => {
    const block = blocks.need(id)
    const fill = blocks.get(block.values.fill)
    // A block that plays nothing, and whose fill plays nothing either, comes back as it is;
    // whoever needs a medium has to check, as `needMedium` does.
    return !isMedium(block) && fill && isMedium(fill) ? fill : block
  }
  const needMedium = (id: BlockId): Block => {
    const block = mediumOf(id)
    if (!isMedium(block)) throw new Failure(`A block of type ${block.type.name} plays no video or sound.`)
    return block
  }
  // Undefined as long as the file is not loaded.
  const factsOf = (id: BlockId) => media.of(needMedium(id))
  const sizeOf = (id: BlockId) => {
    const facts = factsOf(id)
    // Fails alike for a file that is not loaded and for one that has sound alone.
    const size = facts && sizeOfMedium(facts)
    if (!size) throw new Failure('The size of the video is not known.')
    return size
  }
  // A negative duration is kept as 0, which means no fade.
  const setFade = (field: 'fadeIn' | 'fadeOut') => (id: BlockId, duration: number, easing: AnimationEasing) =>
    blocks.write(supporting(engine, id, 'PlaybackControl'), field, {
      duration: Math.max(0, duration),
      easing: keptValue('animationEasing', easing),
    })

  return {
    ...accessors(engine, 'PlaybackControl', { Volume: 'volume' }),
    ...accessors(engine, 'PlaybackControl', { Looping: 'looping', Muted: 'muted' }, 'is'),
    ...accessors(engine, 'PlaybackControl', { SoloPlaybackEnabled: 'soloPlaybackEnabled' }, 'is'),
    ...answers.results({
      hasPlaybackTime: supports('PlaybackTime'),
      supportsPlaybackTime: supports('PlaybackTime'),
      hasPlaybackControl: supports('PlaybackControl'),
      supportsPlaybackControl: supports('PlaybackControl'),

      isPlaying: (id) => blocks.need(id).values.playing,
      setPlaying: (id, enabled) => playback.set(supporting(engine, id, 'PlaybackControl'), enabled),
      getPlaybackTime: (id) => supporting(engine, id, 'PlaybackTime').values.playbackTime,
      setPlaybackTime: (id, time) =>
        playback.seek(supporting(engine, id, 'PlaybackTime'), keptValue('playbackTime', time)),
      isVisibleAtCurrentPlaybackTime: (id) => times.isShown(blocks.need(id)),

      getPlaybackSpeed: (id) => blocks.need(id).values.playbackSpeed,
      setPlaybackSpeed: (id, speed) => setSpeed(engine, blocks.need(id), keptValue('playbackSpeed', speed)),
      isForceMuted: (id) => isForceMuted(blocks.need(id)),
      setAudioFadeIn: setFade('fadeIn'),
      setAudioFadeOut: setFade('fadeOut'),

      unstable_isAVResourceLoaded: (id) => {
        const medium = mediumOf(id)
        // What has nothing to load counts as loaded: blocks without a medium, and media without a
        // file.
        return !isMedium(medium) || fileOfMedium(medium) === '' || media.of(medium) !== undefined
      },
      getAVResourceTotalDuration: (id) => factsOf(id)?.duration ?? 0,
      getVideoWidth: (id) => sizeOf(id).width,
      getVideoHeight: (id) => sizeOf(id).height,
      getAudioTrackCountFromVideo: (id) => factsOf(id)?.sounds.length ?? 0,
      createAudioFromVideo: (id, track, options) => soundOfVideo(engine, needMedium(id), track, options).id,
      setNativePixelBuffer: nativePixels(engine),
      unstable_getImportedImageDefinition: (id) => blocks.need(id).values.importedImage as ImportedImageDefinition,
      // Copied, so that changes the caller makes to its object later don't reach the block.
      unstable_setImportedImageDefinition: (id, definition) =>
        blocks.write(blocks.need(id), 'importedImage', structuredClone(definition)),
    }),
    ...answers.resultLists({
      // Picks the plain facts; the codec data and the packets of a track stay inside.
      getAudioInfoFromVideo: (id) =>
        (factsOf(id)?.sounds ?? []).map(({ channels, sampleRate, duration, language }) => ({
          channels,
          sampleRate,
          duration,
          language,
        })),
      // The track is a place in the list of sounds that can be played, the same list that
      // `getAudioInfoFromVideo` shows.
      createAudiosFromVideo: (id, options) =>
        (factsOf(id)?.sounds ?? []).map((_, track) => soundOfVideo(engine, needMedium(id), track, options).id),
    }),

    createCaptionsFromURI: (uri, done) =>
      tasks.start('createCaptionsFromURI', done, async (signal) => {
        const cues = readCaptions(await engine.resources.read(uri))
        // Checked after the wait and before the first block is made, so a cancelled task leaves no
        // captions behind. Nothing below waits again.
        signal.throwIfAborted()
        const captions = cues.map(({ start, end, text }) => {
          const caption = newBlock(engine, 'caption')
          engine.properties.write(caption, 'text/text', text)
          blocks.write(caption, 'timeOffset', start)
          // Files give an end, blocks keep a length: 1.5 to 3 becomes 1.5 seconds.
          blocks.write(caption, 'playback/duration', end - start)
          return caption.id
        })
        return answers.list('createCaptionsFromURI', captions)
      }),
    forceLoadResources: (ids, done) =>
      tasks.start('forceLoadResources', done, async () => {
        // All ids are looked up before the first retry, and each block is retried before it is
        // waited for.
        await Promise.all(
          ids
            .map((id) => blocks.need(id))
            .map((block) => {
              engine.pictures.retry(block)
              engine.texts.retry(block)
              media.retryBelow(block)
              return engine.resourcesReady(block)
            }),
        )
      }),
    forceLoadAVResource: (id, done) =>
      tasks.start('forceLoadAVResource', done, async () => {
        const medium = needMedium(id)
        // Has to come before the waiting, so that the state awaited is that of the new attempt.
        media.retry(medium)
        const state = await media.settled(medium)
        // The failure of the file itself is passed on, since it tells more than a general one
        // could.
        if (state?.type === 'Error') throw state.failure
        if (!state) throw new Failure('This block has no video or sound to load.')
      }),
  } satisfies Partial<TimeOperations>
}

/** Clips last as long as what they play; trims are measured in played seconds, too. */
function setSpeed({ blocks }: Engine, block: Block, wanted: number): void {
  // A wish for 20 becomes 10, and one for 0.1 becomes 0.25.
  const speed = Math.max(speeds.slowest, Math.min(wanted, speeds.fastest))
  // Worked out before the new speed is written, as it needs the old one: from 1 to 2 it is 0.5,
  // and 2 played seconds become 1.
  const part = block.values.playbackSpeed / speed
  blocks.write(block, 'playbackSpeed', speed)
  // For other blocks there are no trims or clip to adjust.
  if (!isMedium(block)) return
  const { trimLength, trimOffset } = block.values
  blocks.write(block, 'trimOffset', trimOffset * part)
  if (trimLength > 0) blocks.write(block, 'trimLength', trimLength * part)
  // A video is a fill, and its length on the page is that of the block that hosts it; a sound is
  // its own clip.
  const clip = isVideoFill(block) ? blocks.get(block.values.host) : block
  if (clip) blocks.write(clip, 'playback/duration', clip.values['playback/duration'] * part)
}

/** One of a video's sounds as a clip of its own, which nobody has put anywhere yet. */
function soundOfVideo(engine: Engine, video: Block, track: number, options: AudioFromVideoOptions): Block {
  const { blocks, media } = engine
  // Missing both when the video is not loaded and when the number is beyond its sounds.
  const sound = media.of(video)?.sounds[track]
  if (!sound) throw new Failure(`The video has no sound ${track}.`)
  const clip = blocks.get(video.values.host)
  const audio = newBlock(engine, 'audio')
  const { looping, playbackSpeed, trimLength, trimOffset, volume } = video.values
  // The sound is not copied out: the new block plays the video's own file, and `soundTrack` picks
  // the track in it.
  blocks.write(audio, 'audio/fileURI', fileOfMedium(video))
  blocks.write(audio, 'soundTrack', track)
  blocks.write(audio, 'playbackSpeed', playbackSpeed)
  blocks.write(audio, 'looping', looping)
  blocks.write(audio, 'volume', volume)
  // Without a clip, the whole sound at its speed: 10 seconds at speed 2 last 5.
  blocks.write(audio, 'playback/duration', clip?.values['playback/duration'] ?? sound.duration / playbackSpeed)
  // The offset of a clip that has no parent places it nowhere, so it is left out.
  if (clip && parentOf(blocks, clip)) blocks.write(audio, 'timeOffset', clip.values.timeOffset)
  // Otherwise the trims remain those of a new block, while the clip's length is taken over all the
  // same.
  if (options.keepTrimSettings) {
    blocks.write(audio, 'trimOffset', trimOffset)
    blocks.write(audio, 'trimLength', trimLength)
  }
  // Only the video falls silent; whether it was muted is not carried over to the new block.
  if (options.muteOriginalVideo) blocks.write(video, 'muted', true)
  return audio
}
