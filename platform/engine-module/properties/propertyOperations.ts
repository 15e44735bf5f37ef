/*
 * Builds the calls by which callers read and write the properties of blocks, their keyframes and
 * their mattes. Typed access looks the block up by id, locates the property for the expected type,
 * and then reads or writes the value. Keyframes take another way: `movedBy` tells which block and
 * name hold them, and changes are written there as a whole new record. No state is kept here,
 * since everything stands in the engine's blocks.
 */
import { ownValue } from 'basics/records'
import type { NativeColor, PropertyOperations, PropertyType } from 'editor-kit/module'
import { ancestors } from '../document'
import type { Engine } from '../Engine'
import { movedBy, problemOf } from '../keyframes'
import { Failure } from '../native/Failure'
import { freshColor, noBlock, propertyPath, rgba, spot, properties as table } from '../schema'
import { keptValue } from './keptValue'
import { knownPath } from './Properties'
import { shownColor } from './shownColor'

export function propertyOperations(engine: Engine): Omit<PropertyOperations, `add${string}`> {
  const { answers, blocks, properties } = engine

  const read = (id: number, path: string, type: PropertyType) => {
    const block = blocks.need(id)
    return properties.read(block, properties.locate(block, path, type))
  }
  const write = (id: number, path: string, type: PropertyType, value: unknown) => {
    const block = blocks.need(id)
    properties.write(block, properties.locate(block, path, type), value)
  }
  // `Value` is only a cast, so each entry below has to pair it with the `type` that it names.
  const getter =
    <Value>(type: PropertyType) =>
    (id: number, path: string) =>
      read(id, path, type) as Value
  const setter = (type: PropertyType) => (id: number, path: string, value: unknown) => write(id, path, type, value)
  const color = getter<NativeColor>('Color')
  // The keyframes are looked up under the block and name that `movedBy` gives, not under the
  // caller's id and path. The result is undefined both for a path that cannot move and for one
  // without keyframes.
  const keyframesOf = (id: number, path: string) => {
    const moved = movedBy(blocks, blocks.need(id), path)
    return moved && ownValue(moved.block.written.keyframes, moved.name)
  }

  return {
    // Asks the schema alone, without a block, and so does the next one; neither goes through
    // `answers`.
    isPropertyReadable: (path) => propertyPath(path) !== undefined,
    isPropertyWritable: (path) => propertyPath(path) !== undefined,
    ...answers.results({
      getPropertyType: (path) => table[knownPath(path)].type as PropertyType,
      getBool: getter<boolean>('Bool'),
      setBool: setter('Bool'),
      getInt: getter<number>('Int'),
      setInt: setter('Int'),
      getFloat: getter<number>('Float'),
      setFloat: setter('Float'),
      getDouble: getter<number>('Double'),
      setDouble: setter('Double'),
      getVec2: getter<{ x: number; y: number }>('Vec2'),
      setVec2: setter('Vec2'),
      getString: getter<string>('String'),
      setString: setter('String'),
      getEnum: getter<string>('Enum'),
      setEnum: setter('Enum'),
      getColor: (id, path) => freshColor(color(id, path)),
      setColor: setter('Color'),
      // Converts CMYK and spot colours, so writing the result back with `setColorRGBA` does not
      // restore a colour of those kinds.
      getColorRGBA: (id, path) => shownColor(blocks, color(id, path)),
      setColorRGBA: (id, path, r, g, b, a) => write(id, path, 'Color', rgba(r, g, b, a)),
      getColorSpotName: (id, path) => color(id, path).spotColorName,
      getColorSpotTint: (id, path) => color(id, path).tint,
      setColorSpot: (id, path, name, tint) => write(id, path, 'Color', spot(name, tint)),
      setGradientColorStops: setter('GradientColorStops'),
      setSourceSet: setter('SourceSet'),

      getKeyframes: (id, path) => structuredClone(keyframesOf(id, path)?.points ?? []),
      setKeyframes: (id, path, points, mode) => {
        const moved = movedBy(blocks, blocks.need(id), path)
        if (!moved) throw new Failure(`The property "${path}" of this block cannot move by keyframes.`)
        const { block, name, value } = moved
        // Copied before the check, so that what was checked is what is stored, even if the caller
        // changes the points later.
        const way = { mode, points: structuredClone(points) }
        const problem = problemOf(way, value)
        if (problem) throw new Failure(problem)
        // Other names keep their keyframes; an earlier entry under this name is replaced, points
        // and mode together.
        blocks.write(block, 'keyframes', { ...block.written.keyframes, [name]: way })
      },
      getKeyframeMode: (id, path) => keyframesOf(id, path)?.mode ?? 'Absolute',
      removeKeyframes: (id, path) => {
        const moved = movedBy(blocks, blocks.need(id), path)
        // A path that cannot move is passed over in silence here, whereas `setKeyframes` throws
        // for it.
        if (!moved) return
        const { [moved.name]: _, ...others } = moved.block.written.keyframes
        blocks.write(moved.block, 'keyframes', others)
      },
      isPropertyAnimatable: (id, path) => movedBy(blocks, blocks.need(id), path) !== undefined,
      // Null when no block is found under the stored source.
      getMatte: (id) => blocks.get(blocks.need(id).values.matteSource)?.id ?? null,
      setMatte: (id, source, mode) => {
        const block = blocks.need(id)
        const matte = source === null ? undefined : blocks.need(source)
        if (block.type.group !== 'design' || (matte && matte.type.group !== 'design'))
          throw new Failure('Only what stands in a design can be cut out, and only by something else that does.')
        // The block itself has to be added to the list, because the check refuses it as well as
        // its ancestors.
        if (matte && [block, ...ancestors(blocks, block)].includes(matte))
          throw new Failure('A block cannot be cut out by itself or by something that it stands in.')
        // A null source is stored as `noBlock`; the mode is written in either case.
        blocks.write(block, 'matteSource', matte?.id ?? noBlock)
        blocks.write(block, 'matteMode', keptValue('matteMode', mode))
      },
    }),
    ...answers.resultLists({
      findAllProperties: (id) => {
        const { type } = blocks.need(id)
        return type.name === 'caption' ? type.properties.map(captionPath) : type.properties
      },
      getEnumValues: (path) => {
        const { options } = table[knownPath(path)]
        if (!options) throw new Failure(`The property "${path}" does not take one of several names.`)
        return options
      },
      getGradientColorStops: (id, path) => {
        const stops = read(id, path, 'GradientColorStops') as readonly { color: NativeColor; stop: number }[]
        return stops.map(({ color, stop }) => ({ color: freshColor(color), stop }))
      },
      getSourceSet: (id, path) =>
        (read(id, path, 'SourceSet') as readonly { uri: string; width: number; height: number }[]).map((entry) => ({
          ...entry,
        })),
      getAnimatedProperties: (id) => {
        const { type, written } = blocks.need(id)
        // An entry whose list of points is empty does not count as moving.
        const moving = Object.keys(written.keyframes).filter((name) => written.keyframes[name]?.points.length)
        return type.name === 'caption' ? moving.map(captionPath) : moving
      },
    }),
  }
}

/**
 * Only a leading `text/` is changed: `text/size` becomes `caption/size`, and a path without that
 * start stays as it is.
 */
const captionPath = (path: string): string => path.replace(/^text\//, 'caption/')
