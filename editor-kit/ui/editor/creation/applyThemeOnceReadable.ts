import type { TrelvoEngine } from 'editor-kit/engine'
import { nextFrame } from 'editor-kit/ui/controller'
import { applyThemeColorsToEngine } from 'editor-kit/ui/root'

const patienceMs = 10_000

/** Waits for the theme's style sheet, of which the engine's first picture has its colours. */
export async function applyThemeOnceReadable(engine: TrelvoEngine, within: Element): Promise<void> {
  const start = performance.now()
  while (!succeeds(() => applyThemeColorsToEngine(engine, within))) {
    if (performance.now() - start >= patienceMs) throw new Error('Failed to read theme variables')
    await nextFrame()
  }
}

function succeeds(attempt: () => void): boolean {
  try {
    attempt()
    return true
  } catch {
    return false
  }
}
