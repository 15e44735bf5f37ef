import type { EditorConfig, PageSize } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId, SceneLayout } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** Screen pixels that stay free around what is fitted. */
export interface Padding {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

export interface WatchedEditor {
  readonly engine: TrelvoEngine
  readonly reloading: boolean
  readonly renderingThumbnail: boolean
  pages(): readonly BlockId[]
}

/** What a scene holds beside ordinary pages. */
export interface SetupScene {
  /** The pages that the person works on, where that isn't all of them. */
  readonly pages?: (engine: TrelvoEngine) => readonly BlockId[]
  /** Fills a new page with what belongs on it. `slot` is its place among the pages. */
  readonly furnishPage?: (engine: TrelvoEngine, page: BlockId, slot: number) => void
  /** What lies behind the page of this place and is looked at with it. Such pages lie on one another, and one is seen at a time. */
  readonly backdropOf?: (engine: TrelvoEngine, slot: number) => BlockId | undefined
  /** Brings a scene that has just been loaded into its state. */
  readonly refresh?: (engine: TrelvoEngine, pages: readonly BlockId[]) => void
  /** Writes what stands on the pages to where it is stored with them. */
  readonly beforeStoring?: (engine: TrelvoEngine) => void
  /** Lets pages be read one by one, to be put into a scene of their own or back into this one. */
  readonly whileReadingPages?: <Result>(engine: TrelvoEngine, read: () => Promise<Result>) => Promise<Result>
  /** Keeps the scene in its state. The returned function ends that. */
  readonly watch?: (controller: WatchedEditor) => () => void
}

export interface RuledEditor {
  readonly trelvo: TrelvoEditorSDK
  readonly config: Pick<EditorConfig, 'setup' | 'store'>
  pages(): readonly BlockId[]
}

/** A panel in which the pages are seen beside the canvas. */
export interface PagePanel {
  readonly id: 'brisel.slides' | 'brisel.notes' | 'brisel.pages' | 'brisel.listing'
  readonly title: string
  readonly position: 'left' | 'bottom'
  readonly content: 'slides' | 'notes' | 'strip' | 'scenes' | 'listing'
  /** Of the button in the dock that opens it, in a square of 24. */
  readonly icon?: string
}

/** What AI can make for a design. */
export type GeneratedMedium = 'text' | 'image' | 'video' | 'speech'

/** Gives a page of the kind that the setup has. */
type AddPage = (size?: PageSize) => BlockId

/** All in which the editor of one kind of design differs from others. */
export interface Setup {
  /** What a person sees at first: one page, the row of pages, or all that lies on the canvas. */
  readonly shows: 'page' | 'stack' | 'scene'
  readonly padding: Padding
  /** Beside the last page there is room for another, so that the person sees that there can be one. */
  readonly showsRoomForPage: boolean
  /** What reaches outside the pages can be hidden. */
  readonly clipsOutsidePage: boolean

  /** Nothing where a scene keeps the layout that it was stored with. */
  readonly layout: SceneLayout | undefined
  /** Between the pages of a stack, in design units. */
  readonly spacing: number
  /** The pages lie so far apart that each is looked at alone. */
  readonly pagesLieApart: boolean
  /** Nobody scrolls the page in view out of sight. */
  readonly holdsPage: boolean
  /** Only the page in view is there to be seen, and it can stand in the middle wherever it lies. */
  readonly hidesOtherPages: boolean
  /** Loaded pages are put in their places. */
  readonly placesPages: boolean

  /** The pages are the front and the back of one thing. Neither comes, goes or changes its place. */
  readonly hasTwoSides: boolean
  /** A page is something of its own, and not just the next one. */
  readonly namesPages: boolean
  /** The pages can be shown full-screen, one after the other. */
  readonly isPresented: boolean
  /** They have a button for a new page. Without any, that is the canvas's. */
  readonly panels: readonly PagePanel[]
  /** Nothing where its editor has no AI. */
  readonly generates: readonly GeneratedMedium[]
  readonly scene: SetupScene
  /** What the person may and may not do, beyond what all editors let them. */
  readonly applyRules: (controller: RuledEditor) => void

  /** Makes the scene that there is when nothing is stored, where that is no empty page. */
  readonly firstScene?: (engine: TrelvoEngine) => Promise<unknown>
  /** Makes something to try the editor out on, as large as such a design usually is. */
  readonly buildSample: (engine: TrelvoEngine, config: EditorConfig, addPage: AddPage) => void
  /** The pictures beside the window's page that a scene may hold. */
  readonly sampleFiles: readonly string[]
}
