/*
 * Tries once a frame to hand the theme's colours to the engine, and gives up after ten seconds
 * with an error whose cause tells the host what to look at.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { nextFrame } from 'editor-kit/ui/controller'
import { applyThemeColorsToEngine } from 'editor-kit/ui/root'

const patienceMs = 10_000

/** Waits for the theme's style sheet, of which the engine's first picture has its colours. */
export async function applyThemeOnceReadable(engine: TrelvoEngine, within: Element): Promise<void> {
  const start = performance.now()
  // The attempt comes before the look at the clock, so at least one is made however slow the page
  // is.
  while (!succeeds(() => applyThemeColorsToEngine(engine, within))) {
    if (performance.now() - start >= patienceMs) {
      throw new Error('Failed to read theme variables', { cause: new Error(reasonFor(within)) })
    }
    await nextFrame()
  }
}

/** What the host can mend. */
function reasonFor(within: Element): string {
  if (!within.isConnected) return "The editor's element is not on the page."
  // Inside a shadow root `host` is the element that carries it. Without one the root is the
  // document, `host` is undefined, and the search starts from the element's parent.
  const { host } = within.getRootNode() as ShadowRoot
  const sheet = (host ?? within.parentElement)?.parentNode?.querySelector<HTMLLinkElement>('link[href$="themes.css"]')
  if (!sheet?.sheet) return `The style sheet ${sheet?.href} could not be loaded. Check baseURL and ui.baseURL.`
  return "The editor's style sheets have no colours for the configured theme."
}

/**
 * Any error counts as "not yet", so its text is lost; `reasonFor` finds the reason afresh.
 */
function succeeds(attempt: () => void): boolean {
  try {
    attempt()
    return true
  } catch {
    return false
  }
}
