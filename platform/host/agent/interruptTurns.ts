import { changeDesign } from '../store/changes'
import type { Draft } from '../store/Draft'
import { isRunning } from './Turn'
import { end } from './turns'

const notice = 'Brisel was closed during this turn. Send a message to continue.'

/** After a restart nobody does the work that ran; what waited for the person goes on waiting. */
export function interruptTurns(draft: Draft): void {
  for (const { id, turn, previewRequest } of draft.allDesigns()) {
    // Whoever opens the design on another day wants to see the design.
    if (previewRequest) changeDesign(draft, id, (design) => ({ ...design, previewRequest: undefined }))
    if (turn && isRunning(turn) && turn.awaits !== 'permission')
      changeDesign(draft, id, (design) => end(design, { label: 'Interrupted', notice, error: notice }))
  }
}
