/*
 * Shows one view at a time, by the name that navigation holds. The start page is there at once,
 * while the collections and the workspace come through Later. For the collections the view's name
 * is also the name of the component taken from the module, so "Chats", "Designs" and "Styles" must
 * each be exported there.
 */
import { useRef } from 'react'
import { Later } from 'renderer/interface'
import { StartPage } from '../start/StartPage'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { collectionsCode, workspaceCode } from './laterViews'
import { Settings } from './Settings'
import { useFocusAfterGate } from './useFocusAfterGate'
import { WindowNotices } from './WindowNotices'

/** The view that the person has chosen, with what the window has to tell. */
export function MainArea({ inert }: { readonly inert: boolean }) {
  const view = useWatched(useStudio().navigation.view)
  const area = useRef<HTMLElement>(null)
  // Gets the whole area, to find a text field in it when the earlier focus is gone.
  useFocusAfterGate(inert, area)
  return (
    <main ref={area} className={`main${view === 'Editor' ? ' workspace' : ''}`} inert={inert}>
      {/* The workspace has a place for them itself. */}
      {!inert && view !== 'Editor' && <WindowNotices />}
      {view === 'Create' && <StartPage />}
      {(view === 'Chats' || view === 'Designs' || view === 'Styles') && (
        <Later code={collectionsCode} name="the collection">
          {({ [view]: Collection }) => <Collection />}
        </Later>
      )}
      {view === 'Settings' && <Settings />}
      {view === 'Editor' && (
        <Later code={workspaceCode} name="the workspace">
          {({ DesignWorkspace }) => <DesignWorkspace />}
        </Later>
      )}
    </main>
  )
}
