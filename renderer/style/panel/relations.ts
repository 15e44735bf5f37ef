import { createContext, useContext } from 'react'
import type { StyleLogo } from 'renderer/bridge'

/** Sizes are shown as what they are relative to. */
export const RelationsContext = createContext(true)
export const useRelations = (): boolean => useContext(RelationsContext)

export interface LogoPreview {
  readonly file: string
  readonly patch: Partial<Pick<StyleLogo, 'size' | 'clearSpace' | 'minSize'>>
}

/** Shows a logo's measures on the sheet while they are dragged; null ends that. */
export const LogoPreviewContext = createContext<(preview: LogoPreview | null) => void>(() => {})
export const useLogoPreview = () => useContext(LogoPreviewContext)
