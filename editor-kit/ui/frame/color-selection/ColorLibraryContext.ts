import type { ResultAsset } from 'editor-kit/module'
import { type ComponentType, createContext } from 'react'

export interface ColorLibraryProps {
  readonly onSelect: (asset: ResultAsset) => void
  readonly isDisabled?: boolean
}

/** The palettes below a picker. The library stands beside the inspectors, so the editor's root hands it in. */
export const ColorLibraryContext = createContext<ComponentType<ColorLibraryProps> | null>(null)
