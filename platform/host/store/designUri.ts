import { randomUUID } from 'node:crypto'

/** The identity of a saved file: the window only compares it. */
export const newDesignUri = () => `design:${randomUUID()}`
