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
  readonly editor: EditorController
  /** Holds the editor. */
  readonly within: HTMLElement
  /** Runs an action and reports its failure. */
  readonly run: (action: () => unknown) => void
  readonly isPresenting: boolean
  onPresentationEnd(): void
}

/** What the studio itself shows at the canvas of an editor. */
export function EditorOverlays({ editor, within, run, isPresenting, onPresentationEnd, ...state }: Properties) {
  const { readOnly, config, visible } = state
  const { layout, hasTwoSides, panels, scene } = editor.setup
  const addPage = () =>
    run(async () => {
      const page = editor.pageEditing.add()
      editor.engine.block.select(page)
      await editor.view.fit(page)
    })
  return (
    <>
      <PagePanels {...state} editor={editor} within={within} run={run} />
      {visible && setupFacts[config.setup].kind !== 'photo' && (
        <CanvasPageTitles controller={editor} within={within} selectable={!readOnly} />
      )}
      {visible && !readOnly && layout === 'HorizontalStack' && !hasTwoSides && (
        <CanvasPageReorder controller={editor} within={within} run={run} />
      )}
      {isPresenting && (
        <Presentation
          controller={editor}
          pages={editor.pages()}
          start={editor.shownPage()}
          onClose={onPresentationEnd}
        />
      )}
      <PagePlacements
        {...state}
        c={editor}
        within={within}
        controls={(offered) => (
          <BottomControls
            controller={editor}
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
