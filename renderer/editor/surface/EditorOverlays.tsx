/*
 * Lays the studio's own controls over an editor: page panels, titles, reordering, the presentation
 * and the bottom controls. The setup of the design and the shown state decide which of them
 * appear, and actions go through `run`, so that failures are reported in one place.
 */
import { setupFacts, setupPages } from 'configurations'
import type { EditorController } from '../controller/EditorController'
import { BottomControls } from '../controls/BottomControls'
import { PagePanels } from '../pages/PagePanels'
import { Presentation } from '../pages/Presentation'
import { CanvasPageReorder } from '../pages/reorder/CanvasPageReorder'
import { CanvasPageTitles } from '../pages/titles/CanvasPageTitles'
import { PagePlacements } from '../previews'
import type { ShownState } from './shownState'

interface Properties extends ShownState {
  readonly controller: EditorController
  /** Holds the editor. */
  readonly within: HTMLElement
  /** Runs an action and reports its failure. */
  readonly run: (action: () => unknown) => void
  readonly isPresenting: boolean
  onPresentationEnd(): void
}

/** What the studio itself shows at the canvas of an editor. */
export function EditorOverlays({ controller, within, run, isPresenting, onPresentationEnd, ...state }: Properties) {
  // `state` stays whole as well, because the page panels and placements get all of it.
  const { readOnly, config, visible } = state
  // Reordering needs a horizontal stack without two sides, and the button for a new page needs a
  // setup with open pages and no panels.
  const { layout, hasTwoSides, panels, scene } = controller.setup
  // The promise is handed to `run`, so a page that can't be added or fitted is reported there. The
  // new page is selected before the view moves to it.
  const addPage = () =>
    run(async () => {
      const page = controller.pageEditing.add()
      controller.engine.block.select(page)
      await controller.view.fit(page)
    })
  // The bottom controls are built by `PagePlacements` through a callback. What it offers is spread
  // last and so wins over the properties given before it.
  return (
    <>
      <PagePanels {...state} controller={controller} within={within} run={run} />
      {visible && setupFacts[config.setup].kind !== 'photo' && (
        <CanvasPageTitles controller={controller} within={within} selectable={!readOnly} />
      )}
      {visible && !readOnly && layout === 'HorizontalStack' && !hasTwoSides && (
        <CanvasPageReorder controller={controller} within={within} run={run} />
      )}
      {isPresenting && (
        <Presentation
          controller={controller}
          pages={controller.pages()}
          start={controller.shownPage()}
          onClose={onPresentationEnd}
        />
      )}
      <PagePlacements
        {...state}
        controller={controller}
        within={within}
        controls={(offered) => (
          <BottomControls
            controller={controller}
            within={within}
            readOnly={readOnly}
            newPage={panels.length === 0 && setupPages(config.setup) === 'open'}
            hasSides={!!scene.backdropOf}
            onAdd={addPage}
            run={run}
            {...offered}
          />
        )}
      />
    </>
  )
}
