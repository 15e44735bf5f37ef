import { messageOf } from 'basics/words'
import { useEffect, useState } from 'react'

interface HostState<Request, State> {
  /** Nothing until the host has answered for the first time. */
  readonly state: State | undefined
  readonly error: string
  readonly busy: boolean
  /** Says whether the host did it. A refusal is told by `error`. */
  readonly run: (request: Request) => Promise<boolean>
}

/**
 * Settings that the host keeps outside the snapshot. It answers every request with their whole new state; `load` asks for it
 * without a change.
 */
export function useHostState<Request, State>(
  invoke: (request: Request) => Promise<State>,
  load: Request,
  { reloadAfterRefusal = false } = {},
): HostState<Request, State> {
  const [state, setState] = useState<State>()
  const [error, setError] = useState('')
  const [busy, setBusy] = useState(false)

  const run = async (request: Request): Promise<boolean> => {
    setError('')
    setBusy(true)
    try {
      setState(await invoke(request))
      return true
    } catch (failure) {
      setError(messageOf(failure))
      if (reloadAfterRefusal && request !== load) await invoke(load).then(setState, () => {})
      return false
    } finally {
      setBusy(false)
    }
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the state is asked for once; each answer brings it whole
  useEffect(() => void run(load), [])

  return { state, error, busy, run }
}
