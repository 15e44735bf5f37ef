import { type SetupId, setupPages } from 'configurations'
import type { EditorController } from '../controller/EditorController'
import { BottomControls } from '../controls/BottomControls'
import { PagePanels } from '../pages/PagePanels'
import { Presentation } from '../pages/Presentation'
import { CanvasPageReorder } from '../pages/reorder/CanvasPageReorder'
import { CanvasPageTitles } from '../pages/titles/CanvasPageTitles'
import { PagePlacements } from '../previews'
import { setupScenes } from '../setup-scenes/setupScenes'
import type { ShownState } from './shownState'

/** Their panels of pages have a button for that. */
const addPagesElsewhere: readonly SetupId[] = ['filmstrip', 'slide-deck', 'store-listing', 'video-scenes']

/** Their pages lie side by side, in the order in which they are seen. */
const inRow: readonly SetupId[] = ['store-listing', 'horizontal-stack']

const showsNewPage = (setup: SetupId) => setupPages(setup) === 'open' && !addPagesElsewhere.includes(setup)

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
  const addPage = () =>
    run(async () => {
      const page = editor.pageEditing.add()
      editor.engine.block.select(page)
      await editor.view.fit(page)
    })
  return (
    <>
      <PagePanels {...state} editor={editor} within={within} run={run} />
      {visible && config.setup !== 'photo-editor' && (
        <CanvasPageTitles controller={editor} within={within} selectable={!readOnly} />
      )}
      {visible && !readOnly && inRow.includes(config.setup) && (
        <CanvasPageReorder controller={editor} within={within} run={run} />
      )}
      {isPresenting && (
        <Presentation
          controller={editor}
          pages={editor.pages()}
          start={Math.max(0, editor.pages().indexOf(editor.shownPage()!))}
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
            newPage={showsNewPage(config.setup)}
            hasSides={!!setupScenes[config.setup]?.backdropOf}
            onAdd={addPage}
            run={run}
            {...offered}
          />
        )}
      />
    </>
  )
}
