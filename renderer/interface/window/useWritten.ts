import { useEffect } from 'react'
import { holdForPerson } from './atRisk'

/** For forms that nothing keeps until they are sent: whoever leaves the window with one half written is asked first. */
export function useWritten(isWritten: boolean): void {
  useEffect(() => {
    if (!isWritten) return
    const form = {}
    return holdForPerson({ losses: () => [[form, 'written']] })
  }, [isWritten])
}
