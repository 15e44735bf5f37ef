import type { BlockId } from 'editor-kit/module'

/** Clips on the timeline stand in elements that are named after them. */
export const clipElements = '[id^="clip-"]'

export const clipIdOf = ({ id }: Element): BlockId => Number(id.slice('clip-'.length))
