import type { StoredTab } from '../../store/records'
import type { Script } from '../chooseScript'
import type { Step } from '../Turn'
import { script } from '../turns'
import { planEdit } from './editExisting'

/** A message instead of an approval: the agent changes what is under review and asks again. The rest of its work follows later. */
export function reviewChange(message: string, { review, plan }: StoredTab, rest: readonly Step[]): Script {
  if (review?.kind === 'images') {
    const picture = Math.min(pictureNamedIn(message), review.items.length - 1)
    return {
      script: script(
        { waitMs: 400, do: 'work', label: 'Generating an image' },
        { waitMs: 0, do: 'regenerate', picture },
        { waitMs: 1800, do: 'redraw', picture },
        { waitMs: 300, do: 'review', kind: 'images' },
        rest,
      ),
      plan,
    }
  }
  const edit = plan && planEdit(message, plan)
  return {
    script: script(
      { waitMs: 400, do: 'work', label: 'Checking your latest edits' },
      { waitMs: 600, do: 'drawPicture', picture: 0 },
      { waitMs: 900, do: 'storeScene', pages: 1 },
      { waitMs: 300, do: 'write', text: edit?.said ?? 'I drew the picture anew. Is this closer?' },
      { waitMs: 300, do: 'review', kind: 'first_page' },
      rest,
    ),
    plan: edit?.plan ?? (plan && { ...plan, motifs: [...plan.motifs.slice(1), plan.motifs[0]] }),
  }
}

const ordinals = [/\bfirst\b|\b1\b/i, /\bsecond\b|\b2\b/i, /\bthird\b|\b3\b/i]

const pictureNamedIn = (message: string) =>
  Math.max(
    0,
    ordinals.findIndex((words) => words.test(message)),
  )
