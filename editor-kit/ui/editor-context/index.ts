/** How interface parts reach the editor that they belong to, without knowing its classes. */
export {
  EditorContext,
  EditorContextProvider,
  type EditorContextValue,
  EngineContext,
  useEditorContainer,
  useEditorEngine,
  useEditorSDK,
  useEngineFacade,
} from './EditorContext'
export type * from './EditorEvents'
export type { EditorObject, RenderContext } from './EditorObject'
export type * from './EditorServices'
export type * from './EngineFacade'
