import { type RefObject, useLayoutEffect, useRef } from 'react'

/** The name of something, or the one that the person has just given it and the host doesn't have yet. */
export function useGivenName(name: string): RefObject<string> {
  const given = useRef(name)
  useLayoutEffect(() => {
    given.current = name
  }, [name])
  return given
}
