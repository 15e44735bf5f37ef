import type { SafeZoneSettings } from 'configurations'
import { useState } from 'react'

type Settings = SafeZoneSettings | null | undefined

/** A tab's settings, with what the person has just changed and the host has not confirmed yet. */
export function useSafeZoneSettings(
  given: Settings,
  onChange: ((settings: SafeZoneSettings) => void) | undefined,
): readonly [settings: Settings, setShow: (show: boolean) => void] {
  const text = JSON.stringify(given)
  const [local, setLocal] = useState({ text, settings: given })
  if (local.text !== text) setLocal({ text, settings: given })
  const settings = local.text === text ? local.settings : given
  const setShow = (show: boolean) => {
    const changed = { ...settings, show }
    setLocal({ text, settings: changed })
    onChange?.(changed)
  }
  return [settings, setShow]
}
