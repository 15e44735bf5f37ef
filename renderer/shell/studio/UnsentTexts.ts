import type { Design } from 'renderer/bridge'
import { DraftMap } from 'renderer/interface'
import { Watched } from './Watched'

/** The start page's brief is kept like a design's message. */
const startPage = ''

const isText = (kept: unknown) => typeof kept === 'string'

/** What the person has typed and not sent, for the start page and for each design. The composer shows that of one place. */
export class UnsentTexts {
  private readonly texts = new DraftMap('brisel.unsentTexts', isText)
  /** On their way to the host, by design. */
  private readonly sending = new DraftMap('brisel.sentTexts', isText)
  private place = startPage
  readonly composer = new Watched(this.of(startPage))

  of(designId: string): string {
    return this.texts.get(designId) ?? ''
  }

  keep(designId: string, text: string): void {
    if (text) this.texts.set(designId, text)
    else this.texts.delete(designId)
    if (designId === this.place) this.composer.set(text)
  }

  /** The person types in the composer. */
  readonly write = (text: string): void => this.keep(this.place, text)

  /** The composer now belongs to this design, or to the start page. */
  goTo(designId?: string): void {
    this.place = designId ?? startPage
    this.composer.set(this.of(this.place))
  }

  /** A message is on its way. What the person has written since stays. Answers whether the message stood here. */
  take(designId: string, text: string): boolean {
    const written = this.of(designId)
    if (!written.startsWith(text)) return false
    this.sending.set(designId, text)
    this.keep(designId, written.slice(text.length))
    return true
  }

  /** The brief has become a design. What the person went on writing meanwhile is for its agent. */
  takeBrief(designId: string, brief: string): void {
    const written = this.of(startPage)
    if (!written.startsWith(brief)) return
    this.sending.set(designId, brief)
    this.keep(startPage, '')
    this.keep(designId, written.slice(brief.length))
  }

  /** The host has the message. */
  arrived(designId: string): void {
    this.sending.delete(designId)
  }

  /** The window that was sending a message went away. Unless it has arrived, it returns. */
  recover({ id, messages }: Design): void {
    const text = this.sending.get(id)
    if (text === undefined || this.sending.has(id)) return
    const said = messages?.findLast(({ role, internal }) => role === 'user' && !internal)
    if (said?.content === text) this.arrived(id)
    else this.giveBack(id, text)
  }

  /** A message was refused: it returns, before what has been written since. */
  giveBack(designId: string, text: string): void {
    this.sending.delete(designId)
    const since = this.of(designId)
    if (!since.startsWith(text)) this.keep(designId, since ? `${text}\n${since}` : text)
  }
}
