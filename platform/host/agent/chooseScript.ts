import type { Message } from 'renderer/bridge'
import type { Draft } from '../store/Draft'
import type { StoredDesign, StoredTab } from '../store/records'
import type { Turn } from './Turn'
import { script } from './turns'

interface Situation {
  readonly design: StoredDesign
  readonly tab: StoredTab
  readonly said?: Message
  readonly scenarios: readonly string[]
  readonly draft: Draft
}

/** What the agent does about a message. */
export function chooseScript({ said }: Situation): Pick<Turn, 'script' | 'builds'> {
  return {
    script: script(
      { waitMs: 600, do: 'work', label: 'Reading design guidance' },
      { waitMs: 900, do: 'write', text: `I read “${said?.content ?? ''}”.` },
      { waitMs: 600, do: 'finish' },
    ),
  }
}
