import { useState } from 'react'

/** Whether the picture at an address failed to load, and how to tell that. An address that comes back gets a new chance. */
export function useFailedPicture(src: string | null | undefined): readonly [boolean, () => void] {
  const [failed, setFailed] = useState<string | null>(null)
  if (failed !== null && failed !== src) setFailed(null)
  return [failed !== null && failed === src, () => setFailed(src ?? null)]
}
