/*
 * Finds the listed name that lies closest to a colour. The list is kept as one text and parsed
 * once, when the module loads, so a malformed entry throws on import and not at the first search.
 * Each search then goes through the whole parsed list and returns the entry with its own hex and
 * channels, not those of the colour asked for.
 */
import type { RGBA } from 'editor-kit/module'
import { parseHexColor } from './hexColors'

interface NamedColor {
  readonly name: string
  readonly hex: string
  readonly rgba: RGBA
}

/** What people would call a colour, by families from dark to light. */
const names = `
Black 000000, Charcoal 1f2124, Graphite 3b3d42, Dark Gray 5a5c61, Gray 808080, Silver a9abb0, Light Gray d0d2d6, Smoke f0f1f3, White ffffff,
Espresso 2e1a12, Dark Brown 4a2c1a, Brown 7b4a28, Chestnut 954535, Sienna a0522d, Caramel b9783f, Taupe 8b7d6f, Khaki b5a77a, Tan d2b48c, Sand e0cda9, Beige f2e6cf, Ivory fffdf0, Cream fff5d6,
Oxblood 4a0c10, Maroon 800000, Burgundy 7a1230, Dark Red a11212, Crimson dc143c, Red ff0000, Scarlet f0341c, Brick b5402f, Tomato f5604a, Coral ff7f50, Salmon fa8f7c, Blush f6c4bd,
Rust a8441a, Burnt Orange cc5500, Dark Orange f07000, Orange ff9000, Tangerine ffa64d, Apricot fcc28b, Peach ffdab8,
Bronze 8c6a1f, Ochre c98a1b, Gold e0ad1c, Amber ffbf00, Mustard d6b22f, Yellow ffff00, Sunflower ffd83d, Lemon fff25e, Light Yellow fff9b0,
Dark Olive 3b3f12, Olive 808000, Moss 7d8c43, Lime bfff00, Pear cddc4f, Pistachio c8dd9c,
Forest Green 153f1e, Dark Green 006400, Green 008000, Fern 4f8a46, Grass Green 4caf3a, Bright Green 00ff00, Light Green 8fe388, Sage a3b79a, Mint b5efcf, Spring Green 00ff80, Emerald 12b56a, Sea Green 2e8b63, Jade 00a878,
Pine 0b3b39, Dark Teal 005457, Teal 008080, Turquoise 30d0c0, Aqua 7fe8e0, Cyan 00ffff, Light Cyan cdfafa, Petrol 1b5f73,
Midnight Blue 0d1538, Navy 000080, Dark Blue 12329c, Blue 0000ff, Royal Blue 3558e6, Cobalt 0c50b5, Azure 1488ff, Sky Blue 74c4f5, Light Blue add8f0, Ice Blue e0f2fc, Steel Blue 4a82b4, Slate 63748a, Denim 34567f, Periwinkle a4b0f5,
Indigo 3f1287, Dark Violet 5a12a8, Violet 8a2be2, Purple 800080, Electric Purple b026ff, Amethyst 9b67cc, Lavender c8b6ef, Lilac ddc5ea, Pale Lilac f1e8f8, Aubergine 381434, Plum 7d3a70, Mauve b88aa8,
Magenta ff00ff, Orchid da70d6, Fuchsia e0189c, Raspberry b81c55, Hot Pink ff5cab, Rose f0477c, Pink ffadc6, Light Pink ffdbe5, Dusty Pink cf9398`

const namedColors: readonly NamedColor[] = names.split(',').map((entry) => {
  // An entry must end in exactly six digits, as they are cut off by count; trimming removes the
  // line break before a family's first name. A comma after the last entry would leave an empty
  // one, whose "#" makes `parseHexColor` throw.
  const hex = `#${entry.slice(-6)}`
  return { name: entry.slice(0, -7).trim(), hex, rgba: parseHexColor(hex) }
})

/**
 * Alpha doesn't count, and on a tie the earlier entry stays. `#2b7a3c` is Fern: in steps of 255
 * its squared distance is 36² + 16² + 10² = 1652, against 1819 for Sea Green.
 */
export function findNearestNamedColor(color: RGBA): NamedColor {
  const distance = ({ rgba }: NamedColor) => (rgba.r - color.r) ** 2 + (rgba.g - color.g) ** 2 + (rgba.b - color.b) ** 2
  return namedColors.reduce((nearest, named) => (distance(named) < distance(nearest) ? named : nearest))
}
