/** What an editor's interface remembers. Stores hold, actions change, views read: no store calls a part of the interface. */
export { documentFocusId, EngineStore } from './EngineStore'
export type { DefaultFeaturePredicate, FeatureContext, FeatureRule } from './features/FeatureRule'
export { FeatureStore, type StoreLogger } from './features/FeatureStore'
export {
  type AssetLibraryEntry,
  type CardBackground,
  type LibraryEntryReference,
  type SourceIdsContext,
  type SourceSorting,
  sourceIdsOf,
} from './interface/AssetLibraryEntry'
export { ExperimentalUserInterfaceStore } from './interface/ExperimentalUserInterfaceStore'
export type { DialogAction, DialogSpec, NotificationSpec } from './interface/Notices'
export { type PanelLayout, PanelPosition, type PanelSessionOptions, type PanelState } from './interface/Panels'
export {
  type BuilderRenderFunction,
  type MountPanel,
  type RegisteredComponent,
  type ReplaceEntriesContext,
  UserInterfaceStore,
} from './interface/UserInterfaceStore'
export type { EditedOrder, HashedOrder, OrderPlace } from './orders/ComponentOrders'
export type { InsertLocation, OrderUpdate } from './orders/editOrder'
export { type AreaId, areaIds, interfaceAreas, isAreaId } from './orders/interfaceAreas'
export {
  type ComponentOrder,
  copyOrder,
  cyrb53Hash,
  normalizeEntry,
  type OrderComponent,
  type OrderEntry,
} from './orders/OrderComponent'
export type { OrderContext } from './orders/OrderContext'
export { isPositional, matchesOrderComponent, type OrderMatcher } from './orders/OrderMatcher'
export {
  type EditorStores,
  LocaleProvider,
  StoreProvider,
  useConfigurationStore,
  useEngineStore,
  useExperimentalUserInterfaceStore,
  useStoreContext,
  useUserInterfaceStore,
} from './StoreProvider'
export { ConfigurationStore, type PanelSettings, type ScaleSetting } from './settings/ConfigurationStore'
export type { EditorConfiguration, InterfaceOptions } from './settings/EditorConfiguration'
export type * from './settings/formerOptions'
export { isShown } from './settings/isShown'
export type { NotificationDismissal } from './settings/notificationDismissal'
