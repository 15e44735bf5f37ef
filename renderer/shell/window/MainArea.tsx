import { Chats, Designs, Styles } from '../collections/Collections'
import { StartPage } from '../start/StartPage'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { DesignWorkspace, MountedEditors } from '../workspace'
import { LatestFailure } from './LatestFailure'
import { Settings } from './Settings'

/** The view that the person has chosen, below what went wrong last. */
export function MainArea({ inert }: { readonly inert: boolean }) {
  const view = useWatched(useStudio().navigation.view)
  return (
    <main className={`main${view === 'Editor' ? ' workspace' : ''}`} inert={inert}>
      {!inert && <LatestFailure />}
      {view === 'Create' && <StartPage />}
      {view === 'Chats' && <Chats />}
      {view === 'Designs' && <Designs />}
      {view === 'Styles' && <Styles />}
      {view === 'Settings' && <Settings />}
      {view === 'Editor' && <DesignWorkspace />}
      <MountedEditors />
    </main>
  )
}
