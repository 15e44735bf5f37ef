/*
 * Finds the first page of a design that has a preview view, and turns it into the steps that open
 * the preview and say so in the language of the design.
 */
import { previewViewsOf } from 'configurations/placements'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import type { Step } from '../Turn'
import { answering } from './shortScripts'

interface Preview {
  readonly view: string
  readonly page: number
}

/** The first page that can be seen as people will meet it, and where. */
export function previewOf({ pages }: DesignPlan): Preview | undefined {
  // `page` is the place in `plan.pages`, counted from 0. Pages without a view drop out after the
  // count: if page 0 has none and page 1 has one, the result names page 1.
  const previews = pages.flatMap(({ purpose, ...size }, page): Preview[] => {
    // A purpose that can't be parsed counts as `none`, so such a page still goes through the same
    // lookup.
    const [view] = previewViewsOf(placementsOfPurpose(parsePagePurpose(purpose) ?? { kind: 'none' }, size))
    return view ? [{ view: view.id, page }] : []
  })
  return previews[0]
}

const texts: Translated<{ readonly shown: string; readonly none: string }> = {
  en: {
    shown: 'Here it is in its place. The preview follows your edits.',
    none: 'There is no preview for this kind of design.',
  },
  de: {
    shown: 'So sieht es an seinem Platz aus. Die Vorschau folgt deinen Änderungen.',
    none: 'Für diese Art von Design gibt es keine Vorschau.',
  },
}

export function previewing(plan: DesignPlan): readonly Step[] {
  const preview = previewOf(plan)
  const said = texts[plan.texts.language]
  if (!preview) return answering(said.none)
  return [
    { waitMs: 600, do: 'work', label: 'Previewing your design' },
    { waitMs: 300, do: 'preview', ...preview },
    { waitMs: 300, do: 'write', text: said.shown },
    { waitMs: 500, do: 'finish' },
  ]
}
