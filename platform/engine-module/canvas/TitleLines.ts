import type { Color, Paragraph } from 'canvaskit-wasm'
import { paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { type PageTitle, titleSize } from './pageTitles'

/** More than are ever in sight. */
const most = 200

interface LaidLine {
  readonly line: Paragraph
  room: number
}

/** Titles are part of every picture and seldom change, so that each is laid out once. */
export class TitleLines {
  private readonly known = new Map<string, LaidLine>()
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
    engine.onEnd(() => this.forget())
  }

  /** One line that ends in dots where the page does. It stays here, and has this room until the next question. */
  of({ text, room }: PageTitle): Paragraph {
    const { blocks, kit, settings, texts, viewpoint } = this.engine
    const color = paintColor(kit, blocks, settings.get('page/title/color'))
    const key = `${texts.fonts.version} ${viewpoint.pixelRatio} ${color} ${text}`
    if (!this.known.has(key) && this.known.size === most) this.forget()
    const laid = this.known.get(key) ?? { line: this.shape(text, color), room: Number.NaN }
    this.known.set(key, laid)
    if (laid.room !== room) laid.line.layout(Math.max(room, 1))
    laid.room = room
    return laid.line
  }

  private shape(text: string, color: Color): Paragraph {
    const { kit, texts, viewpoint } = this.engine
    const fontSize = titleSize.font * viewpoint.pixelRatio
    const style = new kit.ParagraphStyle({
      ellipsis: '…',
      maxLines: 1,
      textStyle: { color, ...texts.fontsFor(text), fontSize },
    })
    const builder = kit.ParagraphBuilder.MakeFromFontCollection(style, texts.fonts.collection)
    builder.addText(text)
    const line = builder.build()
    builder.delete()
    return line
  }

  private forget(): void {
    for (const { line } of this.known.values()) line.delete()
    this.known.clear()
  }
}
