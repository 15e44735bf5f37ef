import { changeDesign } from '../store/changes'
import type { Draft } from '../store/Draft'
import { isRunning } from './Turn'
import { end } from './turns'

const notice = 'Brisel was closed during this turn. Send a message to continue.'

/** After a restart nobody does the work that ran; what waited for the person goes on waiting. */
export function interruptTurns(draft: Draft): void {
  for (const { id, turn } of draft.allDesigns())
    if (turn && isRunning(turn) && turn.awaits !== 'permission')
      changeDesign(draft, id, (design) => end(design, { label: 'Interrupted', notice, error: notice }))
}
