import { useEffect, useState } from 'react'

/**
 * Whether the picture at an address failed to load, and how to tell that. It gets a new chance when the address changes and
 * when the connection is back.
 */
export function useFailedPicture(src: string | null | undefined): readonly [boolean, () => void] {
  const [failed, setFailed] = useState<string | null>(null)
  if (failed !== null && failed !== src) setFailed(null)
  useEffect(() => {
    if (failed === null) return
    const tryAgain = () => setFailed(null)
    window.addEventListener('online', tryAgain)
    return () => window.removeEventListener('online', tryAgain)
  }, [failed])
  return [failed !== null && failed === src, () => setFailed(src ?? null)]
}
