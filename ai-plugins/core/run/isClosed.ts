import type { TrelvoEngine } from 'editor-kit/engine'

/** A run may outlast the editor that it was for. */
export const isClosed = (engine: TrelvoEngine): boolean => !('block' in engine)
