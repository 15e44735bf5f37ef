import type { TrelvoEngine } from 'editor-kit'

/** `Video` for a scene that plays; null while there is none. */
export function sceneModeOf({ scene, block }: Pick<TrelvoEngine, 'scene' | 'block'>): string | null {
  try {
    const id = scene.get()
    return id === null ? null : block.getEnum(id, 'scene/mode')
  } catch {
    return null
  }
}
