import { previewViewsOf } from 'configurations/placements'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import type { DesignPlan } from '../../design/plan/DesignPlan'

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
