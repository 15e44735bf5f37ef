import { anyOf } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import type { StoredTab } from '../../store/records'
import type { Step } from '../Turn'
import { formerWords } from '../wishes/looks'
import { answering } from './shortScripts'

const takingBack = anyOf(
  'undo|revert|go back|take (?:it|that|this) back|(?:put|change|bring|get) (?:it|that|(?:the|my) \\p{L}+) back|as it was|like (?:it was )?before|(?:use|take|want|restore|prefer|liked?) the (?:old|last|previous) (?:one|version)|(?:last|previous|old|first) (?:one|version) was better|(?:das|die) (?:vorige|vorherige|alte|letzte|erste)(?: version)? war besser|rückgängig|zurück|wie vorher|wie es war',
)

/** Whether the agent's last change is to go, rather than a look to come back. */
export const isTakenBack = (asked: string): boolean => takingBack.test(asked) && !formerWords.test(asked)

/** The agent's last change goes, as long as nobody has worked on the design since. */
export function takeBack({ beforeAgent, scene }: StoredTab, text: string): readonly Step[] {
  const isGerman = languageOf(text) === 'de'
  if (!beforeAgent)
    return answering(
      isGerman
        ? 'Es gibt keine Änderung von mir, die ich zurücknehmen könnte.'
        : 'There is no change of mine that I could take back.',
    )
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
