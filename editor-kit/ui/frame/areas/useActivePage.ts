import type { BlockId } from 'editor-kit/module'
import { useEngineFacade } from 'editor-kit/ui/editor-context'

/** The page that the person works on. To be read by an observer. */
export const useActivePage = (): BlockId | null => useEngineFacade().getActivePageTracker().activePage
