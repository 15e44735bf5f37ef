/*
 * Recognises a request to undo the agent's last change and answers it with a list of steps.
 * `takeBack` itself changes nothing: it replies in words when there is no earlier state or the
 * scene has moved on, and otherwise puts a `takeBack` step between a check and the finish.
 */
import { languageOf } from '../../design/plan/brief/languageOf'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { StoredTab } from '../../store/records'
import { fillers, wherever } from '../requests/vocabulary'
import type { Step } from '../Turn'
import { answering } from './shortScripts'

const former = wherever(
  'undo, revert, back, before, old, previous, former, as it was, restore',
  'rückgängig, zurück, vorher, wie es war, vorige, vorherige, alte',
)
/**
 * These words count only in company: "last version" holds no word of `former`, so `isTakenBack` is
 * false for it.
 */
const besides = wherever(
  'go, bring, prefer, liked, better, last, first, version, step, one',
  'besser, letzte, erste, version, schritt, war, wie',
)

/** Whether the agent's last change is to go. */
export const isTakenBack = (asked: string): boolean =>
  asked.search(former) >= 0 && consistsOf(asked, former, besides, fillers)

/** The agent's last change goes, as long as nobody has worked on the design since. */
export function takeBack({ beforeAgent, scene, plan }: StoredTab, text: string): readonly Step[] {
  const isGerman = languageOf(text, plan?.texts.language) === 'de'
  if (!beforeAgent)
    return answering(
      isGerman
        ? 'Es gibt keine Änderung von mir, die ich zurücknehmen könnte.'
        : 'There is no change of mine that I could take back.',
    )
  // `result` must still equal the tab's present scene; with any difference the agent declines, so
  // that later work isn't overwritten.
  if (beforeAgent.result !== scene)
    return answering(
      isGerman
        ? 'Du hast seitdem am Design gearbeitet, also lasse ich es, wie es ist. „Undo“ im Editor nimmt die Schritte einzeln zurück.'
        : 'You have worked on the design since, so I leave it as it is. Undo in the editor takes the steps back one by one.',
    )
  return [
    { waitMs: 600, do: 'work', label: 'Checking your latest edits' },
    {
      waitMs: 600,
      do: 'takeBack',
      said: isGerman ? 'Es ist wieder, wie es war.' : 'It is as it was before my last change.',
    },
    { waitMs: 400, do: 'finish' },
  ]
}
