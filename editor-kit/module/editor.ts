import type { Completion, NativeResult, NativeVector } from './answers'
import type { CutoutType, VariableType } from './names'
import type {
  BlockId,
  CMYK,
  ColorSpaceName,
  CursorType,
  GlobalScopeValue,
  NativeColor,
  RGBA,
  Role,
  SettingType,
  Typeface,
} from './values'

/** What belongs to the editor rather than to a block: modes, history, roles, settings, named colours, variables. */
export interface EditorOperations {
  getEditMode(): string
  /** Every name is allowed; one that the engine doesn't know behaves like its base mode. */
  setEditMode(mode: string, baseMode: string): void
  getCursorType(): CursorType
  getCursorRotation(): number
  /** In device pixels relative to the canvas. */
  getTextCursorPositionInScreenSpaceX(): number
  getTextCursorPositionInScreenSpaceY(): number
  unstable_isInteractionHappening(): NativeResult<boolean>
  isHighlightingEnabled(id: BlockId): NativeResult<boolean>
  setHighlightingEnabled(id: BlockId, enabled: boolean): NativeResult
  isSelectionEnabled(id: BlockId): NativeResult<boolean>
  setSelectionEnabled(id: BlockId, enabled: boolean): NativeResult
  /** No scope sets the rule of every block. */
  setMovementConstraint(scope: readonly MovementScope[], overshoot: number): NativeResult
  /** Below 0: none. */
  getMovementConstraint(id: BlockId): NativeResult<number>
  removeMovementConstraint(scopes: readonly MovementScope[]): NativeResult

  /** What stands in for a selected block goes first, if it came after the latest step, and the design stays as it is. */
  undo(): NativeResult
  redo(): NativeResult
  canUndo(): NativeResult<boolean>
  canRedo(): NativeResult<boolean>
  /** Closes everything since the last step into one. */
  addUndoStep(): NativeResult
  /**
   * Closes what has changed about these blocks into a step, beside whatever a person is doing or has undone: the rest stays open, and
   * redo stays whole.
   */
  addUndoStepOf(ids: readonly BlockId[]): NativeResult
  /** Takes the newest step away and changes nothing in the scene. */
  removeUndoStep(): NativeResult
  /** What has changed about these blocks since the last step is undone only together with their coming. */
  forgetChanges(ids: readonly BlockId[]): NativeResult
  /** Destroys blocks as if they had never been made: no undo or redo brings them back. Some may be undone at the moment. */
  forgetBlocks(ids: readonly BlockId[]): NativeResult
  createHistory(): HistoryHandle
  destroyHistory(history: HistoryHandle): NativeResult
  getActiveHistory(): HistoryHandle
  setActiveHistory(history: HistoryHandle): NativeResult

  getRole(): NativeResult<Role>
  /** Puts the role's global scopes back, also for the present role. */
  setRole(role: Role): NativeResult
  findAllScopes(): NativeVector<string>
  getGlobalScope(key: string): NativeResult<GlobalScopeValue>
  setGlobalScope(key: string, value: GlobalScopeValue): NativeResult

  hasSelectedVectorNode(): boolean
  hasSelectedVectorControlPoint(): boolean
  getVectorEditAddMode(): boolean
  setVectorEditAddMode(active: boolean): NativeResult
  getVectorEditBendMode(): boolean
  setVectorEditBendMode(active: boolean): NativeResult
  getVectorEditDeleteMode(): boolean
  setVectorEditDeleteMode(active: boolean): NativeResult
  /** 0 none, 1 angle and length, 2 angle. */
  getSelectedVectorNodeMirrorMode(): NativeResult<number>
  setSelectedVectorNodeMirrorMode(mode: number): NativeResult
  addVectorNode(): NativeResult
  deleteVectorNode(): NativeResult
  deleteSelectedVectorControlPoints(): NativeResult
  toggleSelectedVectorNodeSmooth(): NativeResult

  getSettingBool(keypath: string): NativeResult<boolean>
  setSettingBool(keypath: string, value: boolean): NativeResult
  getSettingInt(keypath: string): NativeResult<number>
  setSettingInt(keypath: string, value: number): NativeResult
  getSettingFloat(keypath: string): NativeResult<number>
  setSettingFloat(keypath: string, value: number): NativeResult
  getSettingString(keypath: string): NativeResult<string>
  setSettingString(keypath: string, value: string): NativeResult
  getSettingEnum(keypath: string): NativeResult<string>
  setSettingEnum(keypath: string, value: string): NativeResult
  getSettingColor(keypath: string): NativeResult<NativeColor>
  setSettingColor(keypath: string, value: NativeColor): NativeResult
  getSettingColorRGBA(keypath: string): NativeResult<RGBA>
  setSettingColorRGBA(keypath: string, r: number, g: number, b: number, a: number): NativeResult
  getSettingEnumOptions(keypath: string): NativeResult<NativeVector<string>>
  getSettingType(keypath: string): NativeResult<SettingType>
  findAllSettings(): NativeVector<string>

  findAllSpotColors(): NativeVector<string>
  getSpotColorRGB(name: string): RGBA
  getSpotColorCMYK(name: string): CMYK
  setSpotColorRGB(name: string, r: number, g: number, b: number): void
  setSpotColorCMYK(name: string, c: number, m: number, y: number, k: number): void
  removeSpotColor(name: string): NativeResult
  getSpotColorForCutoutType(type: CutoutType): NativeResult<string>
  setSpotColorForCutoutType(type: CutoutType, color: string): NativeResult
  convertColorToColorSpace(color: NativeColor, colorSpace: ColorSpaceName): NativeResult<NativeColor>

  isCapabilitySupported(name: string): NativeResult<boolean>
  /** Neither `supported` nor `unsupported`: not measured yet. */
  getCapabilityState(name: string): NativeResult<string>
  /** Calls back in every case. */
  checkCapabilities(done: Completion): unknown
  /** Calls back in every case. */
  checkStorageCapabilities(done: () => void): unknown

  getEngineVersion(): string
  /** These two in bytes, the third in pixels of the longest side. */
  getAvailableMemory(): NativeResult<number>
  getUsedMemory(): NativeResult<number>
  getMaxExportSize(): NativeResult<number>

  getTrackingMetadata(): NativeResult<unknown>
  setTrackingMetadata(metadata: unknown): void
  startTracking(userId: string): void
  trackEvent(name: string, payload: string): void
  overrideTrackingEndpoint(address: string): NativeResult
}

/** Named values of the scene. */
export interface VariableOperations {
  findAllVariables(): NativeVector<string>
  findAllVariablesOfType(type: VariableType): NativeResult<NativeVector<string>>
  getVariableType(key: string): NativeResult<VariableType>
  renameVariable(from: string, to: string): NativeResult
  removeVariable(key: string): NativeResult
  getVariableString(key: string): NativeResult<string>
  setVariableString(key: string, value: string): NativeResult
  getVariableColor(key: string): NativeResult<NativeColor>
  setVariableColor(key: string, value: NativeColor): NativeResult
  getVariableNumber(key: string): NativeResult<number>
  setVariableNumber(key: string, value: number): NativeResult
  getVariableImage(key: string): NativeResult<string>
  setVariableImage(key: string, uri: string): NativeResult
  getVariableTypeface(key: string): NativeResult<Typeface>
  setVariableTypeface(key: string, typeface: Typeface): NativeResult
}

export type HistoryHandle = number

/** A block or a type of blocks. */
export type MovementScope = BlockId | string
