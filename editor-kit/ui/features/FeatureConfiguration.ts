import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isVideoCapableMode, usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'

/** How configurations once hid a part of the interface, and still may. */
type HidingOption = boolean | { readonly show?: boolean }
type HidingOptions<Names extends string> = { readonly [Name in Names]?: HidingOption }

/** The former options for what can be done to blocks, by the type of the block or for all. */
interface BlockOptions extends HidingOptions<'trim' | 'opacity' | 'transform'> {
  readonly '//zv.zelvan.ozm/page'?: HidingOptions<PageOption | ImageOption>
  readonly '//zv.zelvan.ozm/graphic'?: HidingOptions<ImageOption>
  readonly '//zv.zelvan.ozm/text'?: HidingOptions<TextOption>
}

type PageOption = 'manage' | 'format'
type TextOption = 'advanced' | 'color'
export type ImageOption = 'adjustments' | 'filters' | 'effects' | 'blur' | 'crop'

/** What the rules of features take from an editor's configuration. */
export interface FeatureConfiguration {
  readonly logger?: (message: string, level: 'Warning') => void
  readonly featureFlags?: { readonly useLegacySceneModeChecks?: unknown; readonly usePageAsClip?: unknown }
  readonly ui?: {
    readonly elements?: {
      readonly navigation?: { readonly show?: boolean }
      readonly inspectorBar?: HidingOption
      readonly blocks?: BlockOptions
    }
  }
}

export const isHiddenOption = (option: unknown): boolean =>
  option === false || (typeof option === 'object' && option !== null && 'show' in option && option.show === false)

/** The configuration as the rules ask it. Options are read at each question, the flag for former scene modes once. */
export class ConfiguredRules {
  readonly legacyChecks: boolean

  constructor(private readonly configuration: FeatureConfiguration) {
    this.legacyChecks = usesLegacySceneModeChecks(configuration.featureFlags)
  }

  get elements() {
    return this.configuration.ui?.elements
  }

  get usesPageAsClip(): boolean {
    return !!this.configuration.featureFlags?.usePageAsClip
  }

  readonly isVideoCapable = ({ scene }: TrelvoEngine): boolean => isVideoCapableMode(scene.getMode(), this.legacyChecks)

  /** Whether an option is left to all blocks. */
  shows(option: 'trim' | 'opacity' | 'transform'): boolean {
    return !isHiddenOption(this.elements?.blocks?.[option])
  }

  /** Whether an option is left to a type of blocks. */
  showsFor(type: 'page' | 'graphic' | 'text', option: PageOption | TextOption | ImageOption): boolean {
    const options: HidingOptions<typeof option> | undefined = this.elements?.blocks?.[`//zv.zelvan.ozm/${type}`]
    return !isHiddenOption(options?.[option])
  }

  /** Whether a block may have an option that its configuration can hide from one type. */
  readonly allows =
    (...[type, option]: Parameters<ConfiguredRules['showsFor']>) =>
    ({ block }: TrelvoEngine, id: BlockId): boolean =>
      block.getType(id) !== `//zv.zelvan.ozm/${type}` || this.showsFor(type, option)
}
