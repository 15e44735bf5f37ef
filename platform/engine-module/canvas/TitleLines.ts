import type { Paragraph, TextStyle } from 'canvaskit-wasm'
import { paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { type PageTitle, titleSize } from './pageTitles'

/** More than are ever in sight. */
const most = 200

/** Titles are part of every picture and seldom change, so that each is laid out once. */
export class TitleLines {
  private readonly known = new Map<string, Paragraph>()
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
    engine.onEnd(() => this.forget())
  }

  /** One line that ends in dots where the page does. It stays here, and has this room until the next question. */
  of({ text, room }: PageTitle): Paragraph {
    const { blocks, kit, settings, texts, viewpoint } = this.engine
    const style = {
      color: paintColor(kit, blocks, settings.get('page/title/color')),
      ...texts.fontsFor(text),
      fontSize: titleSize.font * viewpoint.pixelRatio,
    }
    const key = JSON.stringify([text, style])
    if (!this.known.has(key) && this.known.size === most) this.forget()
    const line = this.known.get(key) ?? this.shape(text, style)
    this.known.set(key, line)
    line.layout(Math.max(room, 1))
    return line
  }

  private shape(text: string, textStyle: TextStyle): Paragraph {
    const { kit, texts } = this.engine
    const style = new kit.ParagraphStyle({ ellipsis: '…', maxLines: 1, textStyle })
    const builder = kit.ParagraphBuilder.MakeFromFontCollection(style, texts.fonts.collection)
    builder.addText(text)
    const line = builder.build()
    builder.delete()
    return line
  }

  private forget(): void {
    for (const line of this.known.values()) line.delete()
    this.known.clear()
  }
}
