/*
 * Pairs a real engine with interface methods that do nothing and panels that read as closed; the
 * cast hides the members it lacks from the type checker.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** An editor whose interface shows nothing. */
export const quietEditor = (engine: TrelvoEngine) =>
  ({
    engine,
    config: { ui: {} },
    i18n: { setTranslations() {} },
    ui: {
      addAssetLibraryEntry() {},
      registerComponent() {},
      openPanel() {},
      isPanelOpen: () => false,
      experimental: { setGlobalStateValue() {} },
    },
  }) as unknown as TrelvoEditorSDK
