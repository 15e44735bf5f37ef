import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { ErrorLine } from './ErrorLine'

/** What the last request came to, or in the workspace what keeps the shown design from being saved. */
export function LatestFailure() {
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
