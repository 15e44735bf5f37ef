/*
 * Builds the part of the engine's interface that deals with offsets, durations, trims, page
 * length, animations and transitions. Calls look up blocks by id, check what their type supports
 * and write plain values; `TrackTimes` works out the values that depend on other clips. That work
 * is put off, so reads of offsets and durations settle it first, as does each layout. Media report
 * their length later than they are set, and their changes are passed on to the pages concerned.
 */
import type { BlockId, TimeOperations } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { attach, type Block, isTrack, type PartSlot, pageAround } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { accessors, keptValue, supporting } from '../properties'
import { needScene, pagesOf } from '../scenes'
import { type Capability, noBlock } from '../schema'
import { split } from './split'
import { TrackTimes } from './TrackTimes'
import { stretchOf } from './trims'

/**
 * Picked by name pattern, so a method added to `TimeOperations` whose name fits must also be
 * provided below, or the return type no longer holds.
 */
type ClipOperations = Pick<
  TimeOperations,
  | Extract<
      keyof TimeOperations,
      | `${string}${'TimeOffset' | 'Trim' | 'TrimOffset' | 'TrimLength' | 'PageDurationSource' | 'Transition'}`
      | `${'has' | 'supports' | 'get' | 'set'}Duration`
      | `${'supports' | 'create'}Animation`
      | `${'get' | 'set'}${string}Animation`
    >
  | 'getTotalSceneDuration'
  | 'split'
>

/** When clips are seen, how long pages last, and what leads into and out of a clip. */
export function timeOperations(engine: Engine): ClipOperations {
  const { answers, blocks, frame, media, properties } = engine
  // The callback uses `lengthOfMedium` before its declaration, which works only as long as nothing
  // calls it until the next statement has run.
  const tracks = new TrackTimes(blocks, (page) => lengthOfMedium(blocks.get(page.values.fill)))
  // Undefined until the medium's own duration is known. With a total of 10, speed 2, trim offset 1
  // and a negative trim length, the result is 10 / 2 - 1 = 4; a trim length of 0 or more is
  // returned as it is.
  const lengthOfMedium = (medium: Block | undefined) => {
    if (!medium) return undefined
    const total = media.of(medium)?.duration
    return total === undefined ? undefined : stretchOf(medium, total).length
  }
  frame.on('layout', () => tracks.settle())
  media.onChange.add(() => {
    for (const block of media.all()) tracks.touchPage(blocks.get(block.values.host) ?? block)
  })

  // Fetched before the computed property is set up, so that `read` below gets at the stored value
  // and not at itself.
  const durations = properties.accessOf('playback/duration')
  properties.compute('playback/duration', {
    read: (block) => {
      tracks.settle()
      return durations.read(block)
    },
    write: durations.write,
  })

  const supports = (capability: Capability) => (id: BlockId) => blocks.need(id).type.supports.has(capability)
  // Passing `noBlock` takes the present part away. The capability is checked in either case,
  // before anything is attached.
  const setPart = (slot: PartSlot, capability: Capability) => (id: BlockId, part: BlockId) =>
    attach(blocks, supporting(engine, id, capability), slot, part === noBlock ? undefined : blocks.need(part))
  const pageOf = (block: Block) => (block.type.name === 'page' ? block : pageAround(blocks, block))

  return {
    ...accessors(engine, 'Duration', { Duration: 'playback/duration' }),
    ...accessors(engine, 'Trim', { TrimOffset: 'trimOffset' }),
    ...answers.results({
      hasDuration: supports('Duration'),
      supportsDuration: supports('Duration'),
      hasTimeOffset: supports('TimeOffset'),
      supportsTimeOffset: supports('TimeOffset'),
      hasTrim: supports('Trim'),
      supportsTrim: supports('Trim'),

      getTimeOffset: (id) => {
        tracks.settle()
        return supporting(engine, id, 'TimeOffset').values.timeOffset
      },
      // For a clip that a track places, the call does nothing and raises no error: the track would
      // overwrite the value anyway.
      setTimeOffset: (id, offset) => {
        const clip = supporting(engine, id, 'TimeOffset')
        if (!tracks.isPlaced(clip)) blocks.write(clip, 'timeOffset', keptValue('timeOffset', offset))
      },
      getTrimLength: (id) => {
        const medium = supporting(engine, id, 'Trim')
        // While the medium's length is unknown, a stored negative length reads as 0.
        return lengthOfMedium(medium) ?? Math.max(0, medium.values.trimLength)
      },
      // A negative length means "up to the medium's end" in `stretchOf`, so callers' values are
      // held at 0 or above and cannot take on that meaning.
      setTrimLength: (id, length) =>
        blocks.write(supporting(engine, id, 'Trim'), 'trimLength', Math.max(0, keptValue('trimLength', length))),

      // Two kinds of source count: the page itself when its fill is a video, or a track standing
      // on that very page.
      supportsPageDurationSource: (page, id) => {
        const block = blocks.need(id)
        if (block !== blocks.need(page)) return isTrack(block) && pageOf(block)?.id === page
        return blocks.get(block.values.fill)?.type.name === 'fill/video'
      },
      setPageDurationSource: (page, id) => {
        const source = blocks.need(id)
        if (pageOf(source) !== blocks.need(page)) throw new Failure('This block does not stand on the page.')
        blocks.write(blocks.need(page), 'durationSource', source.id)
      },
      isPageDurationSource: (id) => pageOf(blocks.need(id))?.values.durationSource === id,
      removePageDurationSource: (id) => {
        const page = pageOf(blocks.need(id))
        if (page) blocks.write(page, 'durationSource', noBlock)
      },
      // The longest page decides, not the sum. The leading 0 covers a scene without pages, where
      // `Math.max` would give -Infinity.
      getTotalSceneDuration: (id) => {
        const pages = pagesOf(engine, needScene(engine, id))
        return Math.max(0, ...pages.map((page) => properties.read(page, 'playback/duration')))
      },
      split: (id, atTime, options) => {
        // The cut starts from the clip's present offset and length, so outstanding track changes
        // have to be worked in first.
        tracks.settle()
        return split(engine, supporting(engine, id, 'Duration'), atTime, options).id
      },

      createAnimation: (type) => newBlock(engine, type, 'animation').id,
      supportsAnimation: supports('Animation'),
      getInAnimation: (id) => blocks.need(id).values.inAnimation,
      setInAnimation: setPart('inAnimation', 'Animation'),
      getLoopAnimation: (id) => blocks.need(id).values.loopAnimation,
      setLoopAnimation: setPart('loopAnimation', 'Animation'),
      getOutAnimation: (id) => blocks.need(id).values.outAnimation,
      setOutAnimation: setPart('outAnimation', 'Animation'),
      createTransition: (type) => newBlock(engine, type, 'transition').id,
      supportsTransition: supports('Transition'),
      getTransition: (id) => blocks.need(id).values.transition,
      setTransition: setPart('transition', 'Transition'),
      removeTransition: (id) => attach(blocks, blocks.need(id), 'transition', undefined),
    }),
  }
}
