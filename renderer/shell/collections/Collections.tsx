/*
 * Connects the library's three screens to the studio: each component reads its lists from the
 * host's snapshot or the studio's watched values, and turns the screen's callbacks into requests,
 * openings and starts. The screens themselves get plain data and functions. Failures of opening go
 * through the studio's requests, which show them in the window.
 */
import { ChatsScreen, DesignsScreen, StylesScreen } from 'renderer/library'
import { canCreatePacks } from '../studio/Experiments'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched, useWatchedPart } from '../studio/Watched'

/**
 * The list of chats is the snapshot's documents, the same designs that the Designs screen gets as
 * its documents.
 */
export function Chats() {
  const { library, opening, requests, start } = useStudio()
  return (
    <ChatsScreen
      designs={useSnapshot(({ documents }) => documents)}
      styles={useSnapshot(({ brands }) => brands)}
      runningJobs={useSnapshot(({ runningJobs }) => runningJobs)}
      onOpen={(design) => requests.runShowingError(() => opening.openDesign(design))}
      onAction={library.act}
      onCreate={() => start.startCreate('Design')}
      onHome={() => opening.showView('Create')}
    />
  )
}

/**
 * A library item is not yet an open design. The host's answer to openLibraryDesign is handed to
 * openGiven without waiting for it here. The loaded list and the selection live in the studio, so
 * they outlast a visit to another view.
 */
export function Designs() {
  const { library, opening, requests, start, experiments } = useStudio()
  const { invokeShowingError, runShowingError } = requests
  // Without the experiment the screen gets no callback at all, instead of one that would do
  // nothing.
  const makesPacks = useWatchedPart(experiments.list, canCreatePacks)
  return (
    <DesignsScreen
      load={useWatched(library.load)}
      hasDesigns={useWatched(library.hasDesigns)}
      onOpen={(item) => runShowingError(() => opening.openGiven(invokeShowingError('openLibraryDesign', item)))}
      onReveal={({ uri }) => invokeShowingError('libraryDesignReveal', { uri })}
      onDelete={({ uri, title }) => invokeShowingError('libraryDesignDelete', { uri, title })}
      onCreate={() => start.startCreate('Design')}
      freshStart={useSnapshot(({ freshStart }) => freshStart)}
      onImport={library.importEarlier}
      onDismiss={() => requests.send('freshStartDismiss')}
      selection={useWatched(library.selection)}
      onSelection={(selection) => library.selection.set(selection)}
      documents={useSnapshot(({ documents }) => documents)}
      onCreatePack={makesPacks ? (pack) => library.packStart.set(pack) : undefined}
    />
  )
}

/**
 * A pack begun here starts with one style and no designs, in the same packStart that PackCreation
 * watches.
 */
export function Styles() {
  const { library, opening, requests, start, experiments } = useStudio()
  const makesPacks = useWatchedPart(experiments.list, canCreatePacks)
  return (
    <StylesScreen
      brands={useSnapshot(({ brands }) => brands)}
      onOpen={({ id }) => requests.runShowingError(() => opening.openStyle(id))}
      onCreate={() => start.startCreate('Style')}
      onError={(message) => requests.error.set(message)}
      onCreatePack={makesPacks ? ({ id }) => library.packStart.set({ designs: [], styles: [id] }) : undefined}
      onHome={() => opening.showView('Create')}
    />
  )
}
