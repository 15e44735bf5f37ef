import { useState } from 'react'
import { readStored, writeStored } from '../stored'

export interface PanelWidthSetting {
  readonly key: string
  readonly min: number
  readonly max: number
  /** What has to stay free for the rest of the window. */
  readonly reserve?: number
}

export const sidebarWidthSetting: PanelWidthSetting = { key: 'brisel.layout.sidebarWidth', min: 220, max: 440 }
export const chatWidthSetting: PanelWidthSetting = { key: 'brisel.layout.chatWidth', min: 300, max: 560, reserve: 520 }

/** Where the limits cross in a narrow window, the minimum holds. */
export const clampPanelWidth = (
  { min, max, reserve = 0 }: PanelWidthSetting,
  width: number,
  windowWidth = Number.POSITIVE_INFINITY,
): number => Math.max(min, Math.min(Math.round(width), max, windowWidth - reserve))

/** A panel's width as the person set it; nothing stands for the usual one. */
export function useStoredWidth(
  setting: PanelWidthSetting,
): readonly [number | undefined, (width: number | undefined) => void] {
  const [width, setWidth] = useState(() => readWidth(setting))
  return [
    width,
    (next) => {
      setWidth(next)
      writeStored(setting.key, next === undefined ? null : String(next))
    },
  ]
}

function readWidth(setting: PanelWidthSetting): number | undefined {
  const stored = readStored(setting.key)?.trim()
  const width = stored ? Number(stored) : Number.NaN
  return Number.isFinite(width) ? clampPanelWidth(setting, width) : undefined
}

/** What the window's styles read the widths from. */
export const panelWidthVars = (sidebar?: number, chat?: number): Readonly<Record<string, string>> => ({
  ...(sidebar !== undefined && { '--sidebar-width': `${sidebar}px` }),
  ...(chat !== undefined && { '--chat-width': `${chat}px` }),
})
