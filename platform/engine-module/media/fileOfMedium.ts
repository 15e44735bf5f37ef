import type { Block } from '../document'

export const isVideoFill = ({ type }: Block): boolean => type.name === 'fill/video'

/** Blocks that carry a video or a sound themselves. */
export const isMedium = (block: Block): boolean => isVideoFill(block) || block.type.name === 'audio'

/**
 * The address of a medium. Of several files of a video the smallest one that is `width` pixels wide is taken, or the widest of
 * all; without a width the smallest one, which sounds and lasts like the others.
 */
export function fileOfMedium({ type, values }: Block, width = 0): string {
  if (type.name === 'audio') return values['audio/fileURI']
  const sources = values['fill/video/sourceSet'].filter(({ uri }) => uri).toSorted((a, b) => a.width - b.width)
  const fitting = sources.find((source) => source.width >= width) ?? sources.at(-1)
  return fitting?.uri ?? values['fill/video/fileURI']
}
