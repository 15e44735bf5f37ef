import type { EditorConfig } from 'configurations'

/** Milliseconds since the epoch. */
export type Time = number

/** One design conversation, as seen through its working tab: scene, revision, configuration and review belong to that tab. */
export interface Design {
  readonly id: string
  readonly title: string
  readonly documentName?: string | null
  /** Marks a style's own conversation. */
  readonly kind?: 'brand' | null
  readonly brandKitId?: string | null
  /** The style that the design applies. */
  readonly designBrandId?: string | null
  readonly revision: number
  /** The working tab's scene text; nothing until the first build. */
  readonly scene?: string | null
  readonly archiveUrl?: string | null
  readonly config?: EditorConfig | null
  readonly designType?: string | null
  readonly jobId?: string | null
  readonly designUri?: string | null
  readonly designTrashedAt?: Time | null
  readonly designMode?: DesignMode | null
  readonly modelKey?: string | null
  /** "working" while the agent builds the design, "ready" once there is a scene. */
  readonly workflowPhase?: string | null
  /** The design's documents, closed ones included. */
  readonly tabs?: readonly DesignTab[] | null
  readonly selectedTabId?: string | null
  readonly workingTabId?: string | null
  readonly messages?: readonly Message[] | null
  readonly review?: Review | null
  readonly questionnaire?: Questionnaire | null
  readonly approvals?: { readonly images?: boolean; readonly first_page?: boolean } | null
  readonly plannedPages?: readonly PlannedPage[] | null
  readonly multiPage?: boolean | null
  readonly error?: string | null
  readonly attachedFolders?: readonly string[] | null
  readonly thumbnail?: string | null
  readonly thumbnailRevision?: number | null
  readonly pinned?: boolean | null
  readonly createdAt?: Time | null
  readonly updatedAt?: Time | null
  readonly lastMessageAt?: Time | null
}

/** What lists show of a design: no scene, no messages, but the number of its open tabs. */
export type DesignSummary = Omit<Design, 'scene' | 'messages'> & { readonly tabCount?: number | null }

/** Whether the person approves each checkpoint, or the agent goes on by itself. */
export type DesignMode = 'manual' | 'auto'

export interface DesignTab {
  readonly id: string
  readonly kind: 'style' | 'design'
  readonly name?: string | null
  readonly documentName?: string | null
  readonly config?: EditorConfig | null
  readonly designType?: string | null
  readonly jobId?: string | null
  readonly styleId?: string | null
  readonly designBrandId?: string | null
  readonly review?: Review | null
  readonly from?: { readonly tabId: string; readonly name: string } | null
  readonly openedBy?: 'agent' | 'user' | null
  /** The agent routed the person to this tab. */
  readonly handover?: boolean | null
  readonly unseen?: boolean | null
  readonly designUri?: string | null
  readonly workflowPhase?: string | null
  readonly revision?: number | null
  readonly thumbnailRevision?: number | null
  readonly tile?: string | null
  readonly updatedAt?: Time | null
  readonly closedAt?: Time | null
}

export interface PlannedPage {
  readonly label: string
  readonly width: number
  readonly height: number
}

/** A checkpoint that waits for the person's approval. */
export type Review =
  | { readonly kind: 'images'; readonly items: readonly ReviewItem[] }
  | { readonly kind: 'first_page'; readonly items?: readonly ReviewItem[] }

export interface ReviewItem {
  readonly uri: string
  readonly url?: string | null
  /** The newer picture that took this one's place. */
  readonly replacement?: { readonly uri: string; readonly url: string } | null
  readonly regenerating?: boolean | null
  readonly failed?: boolean | null
  readonly ratio?: number | null
}

export interface Questionnaire {
  readonly id: string
  readonly questions: readonly Question[]
}

export interface Question {
  readonly id: string
  readonly title: string
  readonly multiSelect?: boolean | null
  readonly options: readonly string[]
  /** One entry an option, nothing for an option without a picture. */
  readonly images?: readonly ({ readonly url: string } | null)[] | null
  /** Options whose pictures the agent would make. */
  readonly generative?: readonly string[] | null
  readonly generativeNote?: string | null
}

export interface Message {
  readonly role: 'user' | 'assistant'
  readonly content: string
  readonly format?: 'markdown' | null
  readonly attachments?: readonly MessageAttachment[] | null
  /** Pictures that the person chose as answers. */
  readonly choices?: readonly { readonly url: string; readonly label: string }[] | null
  readonly tabId?: string | null
  /** Written by the studio on the person's behalf; not shown. */
  readonly internal?: boolean | null
  /** Joins the agent's messages before and after it into one turn. */
  readonly relay?: boolean | null
  readonly progress?: MessageProgress | null
  readonly timeline?: readonly TimelineItem[] | null
}

export interface MessageAttachment {
  readonly id: string
  readonly name: string
  readonly ext: string
  readonly kind: 'file' | 'folder'
  readonly file?: string | null
  readonly intent?: AttachmentIntent | null
}

export type AttachmentIntent = 'reference' | 'edit'

export interface MessageProgress {
  readonly label: string
  readonly notice?: string | null
  readonly startedAt?: Time | null
  /** Nothing while the turn runs. */
  readonly finishedAt?: Time | null
  readonly effort?: string | null
  readonly tokens?: number | null
  readonly usage?: TurnUsage | null
}

interface TurnUsage {
  readonly requests?: number | null
  readonly input?: number | null
  readonly cachedInput?: number | null
  readonly output?: number | null
  readonly modelMs?: number | null
  readonly toolMs?: number | null
}

export type TimelineItem =
  | { readonly type: 'text'; readonly text: string }
  | { readonly type: 'activity'; readonly label: string; readonly at?: Time | null }
  | {
      readonly type: 'tab'
      readonly tabId: string
      readonly name: string
      readonly style?: boolean | string | null
      readonly uses?: string | null
      readonly from?: { readonly name: string } | null
      readonly removed?: boolean | null
    }
  | {
      readonly type: 'scorecard'
      readonly verdict: string
      readonly axes: readonly ScoreAxis[]
      readonly summary?: string | null
    }
  | { readonly type: 'nextSteps'; readonly steps: readonly NextStep[] }
  | {
      readonly type: 'styleQuestions'
      readonly id: string
      readonly questions: readonly StyleQuestion[]
      readonly answers?: Readonly<Record<string, YesNo>> | null
    }
  | { readonly type: 'styleFonts'; readonly id: string; readonly fonts: readonly FontRequest[] }

export interface ScoreAxis {
  readonly axis: string
  /** 0 to 10; nothing when it wasn't judged. */
  readonly score?: number | null
  readonly note?: string | null
}

export interface NextStep {
  readonly kind: 'improve' | 'extend' | 'deliver'
  readonly label: string
  readonly prompt: string
  readonly detail?: string | null
}

export interface StyleQuestion {
  readonly id: string
  readonly title: string
  readonly note?: string | null
  readonly yes: string
  readonly no: string
}

export type YesNo = 'yes' | 'no'

/** A font that a style names and the studio doesn't have, and what can be done about it. */
export interface FontRequest {
  readonly family: string
  readonly state: 'missing' | 'match' | 'uploaded' | 'installed'
  readonly usedFor?: readonly string[] | null
  readonly match?: string | null
  readonly standIn?: boolean | null
  readonly weights?: { readonly missing: readonly number[]; readonly have: readonly number[] } | null
  readonly download?: string | null
  readonly upload?: { readonly file: string; readonly family: string } | null
  readonly designs?: boolean | null
}
