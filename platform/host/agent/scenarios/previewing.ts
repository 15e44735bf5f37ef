import { previewViewsOf } from 'configurations/placements'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import type { Step } from '../Turn'
import { answering } from './small'

interface Preview {
  readonly view: string
  readonly page: number
}

/** The first page that can be seen as people will meet it, and where. */
export function previewOf({ pages }: DesignPlan): Preview | undefined {
  const previews = pages.flatMap(({ purpose, ...size }, page): Preview[] => {
    const [view] = previewViewsOf(placementsOfPurpose(parsePagePurpose(purpose) ?? { kind: 'none' }, size))
    return view ? [{ view: view.id, page }] : []
  })
  return previews[0]
}

export function previewing(plan: DesignPlan): readonly Step[] {
  const preview = previewOf(plan)
  if (!preview) return answering('There is no preview for this kind of design.')
  return [
    { waitMs: 600, do: 'work', label: 'Previewing your design' },
    { waitMs: 300, do: 'preview', ...preview },
    { waitMs: 300, do: 'write', text: 'Here it is in its place. The preview follows your edits.' },
    { waitMs: 500, do: 'finish' },
  ]
}
