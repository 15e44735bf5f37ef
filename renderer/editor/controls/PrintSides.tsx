/*
 * Shows one button for each page of a product and brings the chosen page into view. The pressed
 * button follows `controller.pageIndex()`, which `useFollowed` reads again at the engine's events.
 * A click goes through `run`, which the parent supplies.
 */
import { useCallback } from 'react'
import type { EditorController } from '../controller/EditorController'
import { useFollowed } from './useFollowed'

interface Properties {
  readonly controller: EditorController
  readonly run: (action: () => unknown) => void
}

/** Turns a product over. */
export function PrintSides({ controller, run }: Properties) {
  const { engine, view } = controller
  // Kept the same between renders, since `useFollowed` subscribes anew whenever this function
  // changes.
  const follow = useCallback((tell: () => void) => engine.event.subscribe([], tell), [engine])
  const shown = useFollowed(follow, () => controller.pageIndex())
  const pages = controller.pages()
  // Stands after the hooks, which React needs in the same order at each render.
  if (pages.length < 2) return null
  return (
    // biome-ignore lint/a11y/useSemanticElements: buttons are no fields of a form
    <div className="controls-centre brisel-page-switch" role="group" aria-label="Print side">
      {pages.map((page, index) => (
        <button
          type="button"
          key={page}
          aria-pressed={index === shown}
          onClick={() => {
            controller.release()
            run(() => view.fit(page))
          }}
        >
          {index === 0 ? 'Front' : 'Back'}
        </button>
      ))}
    </div>
  )
}
