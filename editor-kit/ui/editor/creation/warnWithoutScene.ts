import type { Logger } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'

const patienceMs = 10_000

/** An editor without a design looks as if it were loading forever. Gives what calls the warning off. */
export function warnWithoutScene({ scene }: TrelvoEngine, log: Logger): () => void {
  const timer = setTimeout(() => {
    if (scene.get() !== null) return
    log('No scene found after editor creation. Please load or create a scene to display the editor.', 'Warning')
  }, patienceMs)
  return () => clearTimeout(timer)
}
