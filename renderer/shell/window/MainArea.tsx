import { Chats, Designs, Styles } from '../collections/Collections'
import { StartPage } from '../start/StartPage'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { DesignWorkspace, MountedEditors } from '../workspace'
import { ErrorLine } from './ErrorLine'

/** The view that the person has chosen, below what went wrong last. */
export function MainArea({ inert }: { readonly inert: boolean }) {
  const view = useWatched(useStudio().navigation.view)
  return (
    <main className={`main${view === 'Editor' ? ' workspace' : ''}`} inert={inert}>
      <LatestFailure />
      {view === 'Create' && <StartPage />}
      {view === 'Chats' && <Chats />}
      {view === 'Designs' && <Designs />}
      {view === 'Styles' && <Styles />}
      {view === 'Editor' && <DesignWorkspace />}
      <MountedEditors />
    </main>
  )
}

function LatestFailure() {
  const { requests, navigation, workspace } = useStudio()
  const error = useWatched(requests.error)
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  useWatched(workspace.sessionsVersion)
  const session = inWorkspace ? workspace.session : undefined
  const text = error || session?.saveError
  if (!text) return null
  const dismiss = () => {
    requests.error.set('')
    if (!session) return
    session.saveError = ''
    workspace.touch()
  }
  return <ErrorLine text={text} onDismiss={dismiss} />
}
