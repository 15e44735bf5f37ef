import { usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import type { EditorConfiguration } from 'editor-kit/ui/stores'
import { createContext, useContext } from 'react'

/** The configuration of the editor around a part; empty outside of one. */
export const EditorConfigContext = createContext<Partial<EditorConfiguration>>({})

export const useEditorConfig = () => useContext(EditorConfigContext)

export const useLegacySceneModeChecks = (): boolean => usesLegacySceneModeChecks(useEditorConfig().featureFlags)
