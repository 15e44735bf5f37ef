import { ErrorLine } from 'renderer/interface'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

/** What the last request came to, or what keeps a design from being saved. */
export function LatestFailure() {
  const { requests, navigation, workspace } = useStudio()
  const error = useWatched(requests.error)
  const inWorkspace = useWatched(navigation.view) === 'Editor'
  useWatched(workspace.sessionsVersion)
  const shown = inWorkspace ? workspace.session : undefined
  const session = shown?.saveError ? shown : workspace.leftUnsaved
  const text = error || session?.saveError
  if (!text) return null
  const dismiss = () => {
    requests.error.set('')
    if (!session) return
    workspace.sessions.forgetSaveError(session)
    workspace.touch()
  }
  return <ErrorLine text={text} onDismiss={dismiss} />
}
