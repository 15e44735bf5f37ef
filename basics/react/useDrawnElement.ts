import { type RefObject, useRef } from 'react'

/**
 * A ref to an element that its component draws for as long as it lives. Effects and handlers find it there without asking, which
 * rendering itself can't.
 */
export const useDrawnElement = <Drawn extends Element>(): RefObject<Drawn> => useRef(null as unknown as Drawn)
