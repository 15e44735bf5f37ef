/*
 * Carries the stores of one editor through a React context and offers a hook for each of them. The
 * hooks come from `storeHook` and throw where no provider stands above, whereas `useStoreContext`
 * and `useAnnounce` also work there. `LocaleProvider` is separate from this context and gets its
 * store as a prop.
 */
import type { Translator } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { createContext, type ReactNode, useCallback, useContext, useLayoutEffect, useMemo } from 'react'
import { I18nextProvider } from 'react-i18next'
import type { EngineStore } from './EngineStore'
import type { ExperimentalUserInterfaceStore } from './interface/ExperimentalUserInterfaceStore'
import type { UserInterfaceStore } from './interface/UserInterfaceStore'
import type { ConfigurationStore } from './settings/ConfigurationStore'

export interface EditorStores {
  readonly engineStore: EngineStore
  readonly configurationStore: ConfigurationStore
  readonly userInterfaceStore: UserInterfaceStore
  readonly experimentalUserInterfaceStore: ExperimentalUserInterfaceStore
}

/**
 * Empty instead of undefined, so that a store can be looked up by name without a provider and is
 * merely missing.
 */
const StoreContext = createContext<Partial<EditorStores>>({})

/** Gives the parts of one editor its stores. */
export function StoreProvider({
  children,
  engineStore,
  configurationStore,
  userInterfaceStore,
  experimentalUserInterfaceStore,
}: EditorStores & { readonly children?: ReactNode }) {
  // The object stays the same as long as the four stores do; a new one with each render would
  // render all readers of the context again.
  const stores = useMemo(
    () => ({ engineStore, configurationStore, userInterfaceStore, experimentalUserInterfaceStore }),
    [engineStore, configurationStore, userInterfaceStore, experimentalUserInterfaceStore],
  )
  return <StoreContext value={stores}>{children}</StoreContext>
}

/**
 * Any store may be missing here, so the caller has to check.
 */
export const useStoreContext = () => useContext(StoreContext)

/**
 * Makes a hook for one store. The name fixes the type of the result, and the title only appears in
 * the error, as in "No engine store found in context".
 */
const storeHook =
  <Name extends keyof EditorStores>(name: Name, title: string) =>
  (): EditorStores[Name] => {
    const store = useContext(StoreContext)[name]
    if (!store) throw new Error(`No ${title} found in context`)
    return store as EditorStores[Name]
  }

export const useEngineStore = storeHook('engineStore', 'engine store')
export const useConfigurationStore = storeHook('configurationStore', 'configuration store')
export const useUserInterfaceStore = storeHook('userInterfaceStore', 'user interface store')
export const useExperimentalUserInterfaceStore = storeHook(
  'experimentalUserInterfaceStore',
  'experimental user interface store',
)

/** Says texts to screen readers; a part outside an editor stays silent. */
export function useAnnounce(): (message: string) => void {
  const store = useContext(StoreContext).userInterfaceStore
  // The function keeps its identity while the store is the same, so effects may depend on it.
  return useCallback((message) => store?.notices.announce(message), [store])
}

interface LocaleProviderProps {
  readonly children?: ReactNode
  readonly internalRenderTarget: HTMLElement
  readonly configurationStore: ConfigurationStore
  readonly i18n: Translator
}

/** Tells the parts below the editor's language, and the page too. */
export const LocaleProvider = observer(function LocaleProvider({
  children,
  internalRenderTarget,
  configurationStore: { locale },
  i18n,
}: LocaleProviderProps) {
  // Runs before the browser paints, and again when the locale changes.
  useLayoutEffect(() => {
    internalRenderTarget.lang = locale
  }, [internalRenderTarget, locale])
  return <I18nextProvider i18n={i18n}>{children}</I18nextProvider>
})
