import type { PreviewView } from 'configurations/placements'
import { useState } from 'react'

export interface View {
  readonly id: PreviewView
  readonly label: string
}

/** A view that was asked for; `at` tells one request from the next. */
export interface ViewRequest {
  readonly view: string
  readonly at: number
}

type Choice = readonly [shown: PreviewView | undefined, choose: (view: PreviewView) => void]

/** The view that is shown: the latest of what was asked for and what the person chose, as far as the page has it. */
export function useChosenView(views: readonly View[], want: ViewRequest | undefined): Choice {
  const offered = (id: string | undefined) => views.find((view) => view.id === id)?.id
  const occasion = [want?.at, ...views.map(({ id }) => id)].join()
  const [chosen, setChosen] = useState<{ readonly view?: PreviewView; readonly occasion: string }>({ occasion: '' })
  // Another request, or another page, counts more than what was chosen before it.
  const isNews = chosen.occasion !== occasion
  const view = (isNews && offered(want?.view)) || offered(chosen.view) || offered(want?.view) || views[0]?.id
  if (isNews) setChosen({ view, occasion })
  return [view, (next) => setChosen({ view: next, occasion })]
}
