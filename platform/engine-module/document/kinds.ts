import type { Block } from './Blocks'

// Blocks of two types each that most rules treat alike.

/** They are as large as what they hold. */
export const holdsPages = ({ type }: Block): boolean => type.name === 'scene' || type.name === 'stack'

/** Their frame is that of the block above them, so that their children stand in its coordinates. */
export const isTrack = ({ type }: Block): boolean => type.name === 'track' || type.name === 'captionTrack'

export const isText = ({ type }: Block): boolean => type.name === 'text' || type.name === 'caption'
