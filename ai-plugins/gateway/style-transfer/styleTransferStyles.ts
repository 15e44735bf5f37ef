/**
 * Lists the picture styles that are asked for through words in the prompt. A small helper builds
 * each entry from a name, a label and a prompt, so that the id and the key of the translation
 * can't drift apart. The list is constant and readonly in its type, and begins with 'none'.
 */
interface TransferStyle {
  readonly id: string
  /** A key of the translations. */
  readonly labelKey: string
  /**
   * Need not resemble the id: 'nightBokeh' is shown as 'Night Street'.
   */
  readonly label: string
  /** What a prompt gets to have its picture in this style. */
  readonly prompt: string
}

/**
 * The name serves twice: 'anime' is the id and also ends the key
 * 'zv.zelvan.ai.styleTransfer.anime'. Renaming a style therefore changes both, and a translation
 * under the former key no longer applies.
 */
const style = (name: string, label: string, prompt: string): TransferStyle => ({
  id: name,
  labelKey: `zv.zelvan.ai.styleTransfer.${name}`,
  label,
  prompt,
})

/**
 * Each name occurs once, which keeps ids and keys distinct.
 */
export const styleTransferStyles: readonly TransferStyle[] = [
  style('none', 'None', ''),
  style('anime', 'Anime', 'anime film still, clean ink lines, cel shading, vivid sky, soft glow'),
  style('cyberpunk', 'Cyberpunk', 'cyberpunk, neon magenta and cyan, wet streets, hard rim light, haze'),
  style(
    'filmPhotography',
    'Film Photography',
    'analogue film photograph, faded warm colours, window light, fine grain',
  ),
  style('watercolour', 'Watercolour', 'watercolour painting, translucent washes, pale palette, daylight, rough paper'),
  style('darkFantasy', 'Dark Fantasy', 'dark fantasy painting, deep greens and black, candle light, worn stone'),
  style('vaporwave', 'Vaporwave', 'vaporwave collage, pink and turquoise gradients, sunset glow, smooth marble'),
  style('flatVector', 'Flat Vector', 'flat vector illustration, few bold colours, even light, crisp edges'),
  style(
    'animation3d',
    '3D Animation',
    '3D animated film, friendly saturated colours, soft studio light, rounded plastic',
  ),
  style('ukiyoE', 'Ukiyo-e', 'Japanese woodblock print, indigo and ochre, flat light, visible wood grain'),
  style('surreal', 'Surreal', 'surreal oil painting, muted desert colours, long shadows, smooth brushwork'),
  style('steampunk', 'Steampunk', 'steampunk engraving, brass and sepia, gas lamp light, polished metal'),
  style(
    'nightBokeh',
    'Night Street',
    'night street photograph, amber and blue, blurred lamps, shallow focus, wet asphalt',
  ),
  style('popArt', 'Comic Pop Art', 'comic pop art, primary colours, stark light, black outlines, halftone dots'),
]
