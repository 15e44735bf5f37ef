/*
 * Makes the items of the navigation bar known under ids of the form
 * `zv.zelvan.<name>.navigationBar`. React components go to the store as view components, while
 * those described through a builder go to the editor's `ui` as render functions bound to the
 * configuration.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { ResizeAllPages } from 'editor-kit/ui/panels'
import type { EditorConfiguration, UserInterfaceStore } from 'editor-kit/ui/stores'
import type { ComponentType } from 'react'
import { DocumentButton } from './DocumentButton'
import { declaredItems } from './declaredItems'
import { fileOperations } from './fileOperations'
import { HistoryControls } from './HistoryControls'
import { BackButton, CloseButton } from './LeaveButton'
import { PreviewToggle } from './PreviewToggle'
import { ZoomControls } from './ZoomControls'

/**
 * Each key becomes part of a registered id, so renaming one breaks whoever orders the bar by it.
 * File operations come last and would replace an item of the same key.
 */
const items: Readonly<Record<string, ComponentType<never>>> = {
  back: BackButton,
  close: CloseButton,
  undoRedo: HistoryControls,
  zoom: ZoomControls,
  preview: PreviewToggle,
  documentSettings: DocumentButton,
  pageResize: ResizeAllPages,
  ...fileOperations,
}

export function registerNavigationBarComponents(
  { ui }: EditorObject,
  store: UserInterfaceStore,
  config: EditorConfiguration,
): void {
  for (const [name, component] of Object.entries(items))
    store.unstable_registerViewComponent(`zv.zelvan.${name}.navigationBar`, component as ComponentType<object>)
  for (const [name, render] of Object.entries(declaredItems(config)))
    ui.registerComponent(`zv.zelvan.${name}.navigationBar`, render)
}
