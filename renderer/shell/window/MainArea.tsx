import { useRef } from 'react'
import { StartPage } from '../start/StartPage'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { Later } from './Later'
import { LatestFailure } from './LatestFailure'
import { collectionsCode, workspaceCode } from './laterViews'
import { Settings } from './Settings'
import { useFocusAfterGate } from './useFocusAfterGate'

/** The view that the person has chosen, below what went wrong last. */
export function MainArea({ inert }: { readonly inert: boolean }) {
  const view = useWatched(useStudio().navigation.view)
  const area = useRef<HTMLElement>(null)
  useFocusAfterGate(inert, area)
  return (
    <main ref={area} className={`main${view === 'Editor' ? ' workspace' : ''}`} inert={inert}>
      {!inert && <LatestFailure />}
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
