import { type Block, type Blocks, gathered, withEverything } from '../document'
import { scaleWays } from '../keyframes'
import { type BlockValues, type Field, type FieldName, fields } from '../schema'

const scaledFields = (Object.keys(fields) as FieldName[]).flatMap((name) => {
  const { scaled } = fields[name] as Field
  return scaled ? [{ name, scaled }] : []
})

/** The axis modes under which a place or size is a length and no fraction. */
const modes: Partial<Record<FieldName, 'xMode' | 'yMode' | 'widthMode' | 'heightMode'>> = {
  x: 'xMode',
  y: 'yMode',
  width: 'widthMode',
  height: 'heightMode',
}

/** Multiplies every length of this one block, but those left out. */
export function scaleLengths(blocks: Blocks, block: Block, factor: number, except: readonly FieldName[] = []): void {
  const { written: values } = block
  const isLength = (name: FieldName) => {
    const mode = modes[name]
    return (
      (fields[name] as Field).scaled !== undefined && !except.includes(name) && !(mode && values[mode] === 'Percent')
    )
  }
  if (block.values !== values) blocks.write(block, 'keyframes', scaleWays(values.keyframes, isLength, factor))
  for (const { name, scaled } of scaledFields) {
    const mode = modes[name]
    // A type's other fields mean nothing to it, unless somebody has written them.
    const isIts = mode ? block.type.group === 'design' : block.type.properties.includes(name as never)
    if (!(isIts || Object.hasOwn(values, name)) || !isLength(name)) continue
    blocks.write(block, name, scaled(values[name], factor) as BlockValues[typeof name])
  }
}

/** Scales what a block shows: its size, radii, strokes, fonts, parts and all below it, but not its own place. */
export function scaleContent(blocks: Blocks, block: Block, factor: number): void {
  for (const member of withEverything(blocks, block))
    scaleLengths(blocks, member, factor, member === block ? ['x', 'y'] : [])
  // What they stand on has not grown, so that they become a larger part of it.
  for (const member of gathered(blocks, block))
    for (const part of member === block ? (['width', 'height'] as const) : (['x', 'y', 'width', 'height'] as const))
      if (member.values[`${part}Mode`] === 'Percent')
        blocks.write(member, part, Math.fround(member.written[part] * factor))
}
