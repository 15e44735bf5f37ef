/*
 * Keeps a yes-or-no view setting in state and in storage under its key, so a later mount starts
 * from the last choice.
 */
import { useState } from 'react'
import { readStored, writeStored } from 'renderer/interface'

export const classicViewKey = 'brisel.style.classic'
export const relationsKey = 'brisel.style.relations'

/** How the person last wanted to look at styles. */
export function useViewChoice(key: string, isOnAtFirst: boolean): readonly [boolean, (on: boolean) => void] {
  // With nothing stored the default holds: only '0' turns off a view that is on at first, and only
  // '1' turns on one that is off.
  const [isOn, setOn] = useState(() => (isOnAtFirst ? readStored(key) !== '0' : readStored(key) === '1'))
  const choose = (on: boolean) => {
    setOn(on)
    writeStored(key, on ? '1' : '0')
  }
  return [isOn, choose]
}
