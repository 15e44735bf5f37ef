import type { BlockId, ByteCompletion, ImportedImageDefinition, TimeOperations } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { allPartsOf, ancestorOfType, attach, copyBlock, insertChild, type PartSlot, parentOf } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { accessors, keptValue, supporting } from '../properties'
import { needScene, pagesOf } from '../scenes'
import { type Capability, noBlock } from '../schema'

/** Times, trims and media are kept; nothing plays yet. */
export function timeOperations(engine: Engine): TimeOperations {
  const { answers, blocks, tasks } = engine
  const supports = (capability: Capability) => (id: BlockId) => blocks.need(id).type.supports.has(capability)
  const animation = (slot: PartSlot) => (id: BlockId, part: BlockId) =>
    attach(blocks, supporting(engine, id, 'Animation'), slot, blocks.get(part))
  const unready = (): never => {
    throw new Failure('This engine cannot read media yet.')
  }
  const unreadyBytes = (name: string, done: ByteCompletion) => tasks.startBytes(name, done, unready)
  const pageOf = (id: BlockId) => {
    const block = blocks.need(id)
    return block.type.name === 'page' ? block : ancestorOfType(blocks, block, 'page')
  }

  return {
    ...accessors(engine, 'Duration', { Duration: 'playback/duration' }),
    ...accessors(engine, 'TimeOffset', { TimeOffset: 'timeOffset' }),
    ...accessors(engine, 'Trim', { TrimOffset: 'trimOffset', TrimLength: 'trimLength' }),
    ...accessors(engine, 'PlaybackTime', { PlaybackTime: 'playbackTime' }),
    ...accessors(engine, undefined, { Volume: 'volume', PlaybackSpeed: 'playbackSpeed' }),
    ...accessors(
      engine,
      undefined,
      { Playing: 'playing', SoloPlaybackEnabled: 'soloPlaybackEnabled', Looping: 'looping', Muted: 'muted' },
      'is',
    ),
    ...answers.results({
      hasDuration: supports('Duration'),
      supportsDuration: supports('Duration'),
      hasTimeOffset: supports('TimeOffset'),
      supportsTimeOffset: supports('TimeOffset'),
      hasTrim: supports('Trim'),
      supportsTrim: supports('Trim'),
      hasPlaybackTime: supports('PlaybackTime'),
      supportsPlaybackTime: supports('PlaybackTime'),
      hasPlaybackControl: supports('PlaybackControl'),
      supportsPlaybackControl: supports('PlaybackControl'),
      supportsAnimation: supports('Animation'),
      supportsTransition: supports('Transition'),

      supportsPageDurationSource: (page, id) => {
        const block = blocks.need(id)
        return blocks.need(page) === pageOf(id) && block.type.name === 'track'
      },
      setPageDurationSource: (page, id) => blocks.write(blocks.need(page), 'durationSource', blocks.need(id).id),
      isPageDurationSource: (id) => pageOf(id)?.values.durationSource === id,
      removePageDurationSource: (id) => {
        const page = pageOf(id)
        if (page) blocks.write(page, 'durationSource', noBlock)
      },
      getTotalSceneDuration: (id) =>
        Math.max(0, ...pagesOf(engine, needScene(engine, id)).map(({ values }) => values['playback/duration'])),
      split: (id, atTime, { attachToParent }) => {
        const first = supporting(engine, id, 'Duration')
        const second = copyBlock(blocks, first)
        const duration = first.values['playback/duration']
        blocks.write(first, 'playback/duration', keptValue('playback/duration', atTime))
        blocks.write(second, 'playback/duration', duration - atTime)
        blocks.write(second, 'timeOffset', first.values.timeOffset + atTime)
        const parent = parentOf(blocks, first)
        if (attachToParent && parent) insertChild(blocks, parent, second, parent.values.children.indexOf(first.id) + 1)
        return second.id
      },

      isVisibleAtCurrentPlaybackTime: (id) => blocks.need(id).values.visible,
      isForceMuted: (id) => blocks.need(id).values.playbackSpeed > 3,
      setAudioFadeIn: (id, duration, easing) => blocks.write(blocks.need(id), 'fadeIn', { duration, easing }),
      setAudioFadeOut: (id, duration, easing) => blocks.write(blocks.need(id), 'fadeOut', { duration, easing }),
      unstable_isAVResourceLoaded: (id) =>
        !allPartsOf(blocks, blocks.need(id)).some(({ type }) => type.name === 'fill/video'),
      getAVResourceTotalDuration: (id) => blocks.need(id).values['playback/duration'],
      getVideoWidth: (id) => blocks.need(id).values.width,
      getVideoHeight: (id) => blocks.need(id).values.height,
      getAudioTrackCountFromVideo: () => 0,
      createAudioFromVideo: unready,
      unstable_getImportedImageDefinition: (id) => blocks.need(id).values.importedImage as ImportedImageDefinition,
      unstable_setImportedImageDefinition: (id, definition) =>
        blocks.write(blocks.need(id), 'importedImage', structuredClone(definition)),
      setNativePixelBuffer: (id) => void blocks.need(id),

      createAnimation: (type) => newBlock(engine, type, 'animation').id,
      getInAnimation: (id) => blocks.need(id).values.inAnimation,
      setInAnimation: animation('inAnimation'),
      getLoopAnimation: (id) => blocks.need(id).values.loopAnimation,
      setLoopAnimation: animation('loopAnimation'),
      getOutAnimation: (id) => blocks.need(id).values.outAnimation,
      setOutAnimation: animation('outAnimation'),
      createTransition: (type) => newBlock(engine, type, 'transition').id,
      getTransition: (id) => blocks.need(id).values.transition,
      setTransition: (id, part) =>
        attach(blocks, supporting(engine, id, 'Transition'), 'transition', blocks.need(part)),
      removeTransition: (id) => attach(blocks, blocks.need(id), 'transition', undefined),
    }),
    ...answers.resultLists({ getAudioInfoFromVideo: () => [], createAudiosFromVideo: () => [] }),
    forceLoadResources: (ids, done) =>
      tasks.start('forceLoadResources', done, async () => {
        for (const block of ids.map((id) => blocks.need(id))) {
          engine.pictures.retry(block)
          await engine.resourcesReady(block)
        }
      }),
    forceLoadAVResource: (_id, done) => tasks.start('forceLoadAVResource', done, () => {}),
    createCaptionsFromURI: (_uri, done) => tasks.start('createCaptionsFromURI', done, unready),
    generateVideoThumbnailSequence: (_id, _height, _begin, _end, _count, report) =>
      tasks.run(
        unready,
        () => {},
        (failure) => report(answers.failure('generateVideoThumbnailSequence', failure)),
      ),
    cancelVideoThumbnailSequenceGeneration: (handle) => tasks.cancel(handle),
    generateAudioThumbnailSequence: (_id, _perChunk, _begin, _end, _count, _channels, report) =>
      tasks.run(
        unready,
        () => {},
        (failure) => report(answers.failure('generateAudioThumbnailSequence', failure)),
      ),
    cancelAudioThumbnailSequenceGeneration: (handle) => tasks.cancel(handle),
    getVideoFillThumbnail: (_id, _height, done) => unreadyBytes('getVideoFillThumbnail', done),
    getVideoFillThumbnailAtlas: (_id, _columns, _rows, _height, done) =>
      unreadyBytes('getVideoFillThumbnailAtlas', done),
    getPageThumbnailAtlas: (_id, _columns, _rows, _height, done) => unreadyBytes('getPageThumbnailAtlas', done),
  }
}
