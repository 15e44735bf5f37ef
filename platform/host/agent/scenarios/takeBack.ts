import { anyOf } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import type { StoredTab } from '../../store/records'
import { isAll } from '../requests/parts'
import type { Step } from '../Turn'
import { answering } from './shortScripts'

const takingBack = anyOf(
  'undo|revert|go back|take|back|change|as it was|like before|before|better|put|bring|get|last one|last|old|previous|first|one|version|step|want|prefer|restore|liked|rückgängig|zurück|wie vorher|vorher|wie es war|besser|war|so|schritt|vorige|vorherige|alte|letzte|erste|version',
  'giu',
)
const asking = anyOf(
  'undo|revert|back|before|old|previous|as it was|last one|rückgängig|zurück|vorher|wie es war|vorige|alte|letzte',
)

/** Whether the agent's last change is to go, rather than a look to come back. */
export const isTakenBack = (asked: string): boolean => asking.test(asked) && isAll(asked, takingBack)

/** The agent's last change goes, as long as nobody has worked on the design since. */
export function takeBack({ beforeAgent, scene, plan }: StoredTab, text: string): readonly Step[] {
  const isGerman = languageOf(text, plan?.texts.language) === 'de'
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
