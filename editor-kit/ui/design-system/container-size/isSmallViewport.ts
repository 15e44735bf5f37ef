import { useContainerSize } from './ContainerSize'

/** Whether the editor is so narrow that its parts take their small layout. Reads a context: call it as a hook. */
export function isSmallViewport(): boolean {
  // biome-ignore lint/correctness/useHookAtTopLevel: a hook by its nature, whose callers know it by this name.
  return useContainerSize('embedViewport').width < 600
}
