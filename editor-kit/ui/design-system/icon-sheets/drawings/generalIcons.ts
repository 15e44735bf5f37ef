/*
 * Draws the icons of the editor's interface, each as a list of steps on the grid of 256 units.
 * Common signs come from the library by name, and the others are put together from the shapes
 * above the table, so that related icons share their measures. The order of steps counts: a
 * clearing step takes away the ink before it and leaves the ink after it, which is how a thing in
 * front gets a gap around it. The table is built once, when the module loads, so the constants it
 * uses must stand above it; `blurDot` may stand below because function declarations are hoisted.
 */
import { circle, clear, clearLine, type Drawing, library, line, rectangle, solid } from './Drawing'

/**
 * Runs from (48, 40) to (208, 216). The icons that are struck through use it twice: first to clear
 * a band 44 wide, then to draw a line of 16 inside that band. This leaves (44 - 16) / 2 = 14 units
 * free on either side, so the slash does not run into the drawing beneath. Drawn the other way
 * round, the band would wipe out the slash.
 */
const slash = 'M48 40l160 176'
/**
 * Fills x 24 to 120 and leaves the right half free, where the icons that use it put a slider at x
 * 200 or a double arrow between x 172 and 228. It starts with an absolute move and can therefore
 * be joined with other paths, as `TextAutoHeight` does.
 */
const letterT = 'M24 72V56h96v16M72 56v144M56 200h32'

/** What is blended away shows the checkerboard behind it: cells of 32 units in the right half. */
const checkerboard = [0, 1, 2, 3, 4, 5]
  .flatMap((row) =>
    [0, 1, 2]
      .filter((column) => (row + column) % 2 === 0)
      .map((column) => `M${128 + column * 32} ${32 + row * 32}h32v32h-32z`),
  )
  .join('')

/** The operands of the boolean operations: a square whose corner is the middle of a disc. */
const operand = { square: rectangle(40, 40, 112, 112), disc: circle(152, 152, 64) }
/**
 * The same two shapes, grown by 8 units, half the pen of 16, so that a filled operand ends where
 * the outer edge of a lined one does: the square goes from 40..152 to 32..160, its corner from 8
 * to 16 and the disc's radius from 64 to 72. Change them together with `operand`. The `as const`
 * makes this a tuple of two, so taking the square alone by index 0 gives a step for certain. The
 * number 80.4 in `BooleanExclude` follows from here as well: at x 160 the disc's rim lies at 152 -
 * √(72² - 8²).
 */
const filledOperands = [solid(rectangle(32, 32, 128, 128, 16)), solid(circle(152, 152, 72))] as const

/** A slice of a disc, in degrees clockwise from the top. */
function sector(from: number, to: number): string {
  // Gives the point on the rim of a disc with radius 96 around (128, 128), as the text "x y" that
  // a path takes. 0 degrees gives "128 32", the top, and 90 degrees comes to the far right, about
  // (224, 128).
  const rim = (degrees: number) => {
    // The functions of `Math` take radians: 170 degrees become about 2.967.
    const angle = (degrees * Math.PI) / 180
    // Sine goes with x and cosine with y, the reverse of the usual pairing, because the angle
    // counts from the top and not from the right. The minus is there because y grows downwards in
    // SVG. For 170 degrees x is 128 + 96 · 0.174, about 144.7, and y is 128 + 96 · 0.985, about
    // 222.5: just right of the bottom.
    return `${128 + 96 * Math.sin(angle)} ${128 - 96 * Math.cos(angle)}`
  }
  // From the middle to the rim, along it clockwise, and back. The flags `0 0 1` ask for the
  // smaller arc in clockwise direction, so a slice must span less than 180 degrees; a wider one
  // would get an arc around another centre. The widest one drawn here is `sector(0, 170)`. `from`
  // has to come before `to` in clockwise order for the same reason.
  return `M128 128L${rim(from)}A96 96 0 0 1 ${rim(to)}z`
}

/**
 * The corners of a square from 40 to 216, each with two legs that reach 40 units from the corner.
 * Each one begins with an absolute move, so they can be joined in whatever choice and order an
 * icon needs. `GroupEnter` and `GroupExit` leave out the one at the top right, where their arrow
 * goes. `Group` takes all values of this object, so a further entry would show up in that icon at
 * once.
 */
const groupCorners = {
  topLeft: 'M40 80V48a8 8 0 0 1 8-8h32',
  topRight: 'M176 40h32a8 8 0 0 1 8 8v32',
  bottomRight: 'M216 176v32a8 8 0 0 1-8 8h-32',
  bottomLeft: 'M80 216H48a8 8 0 0 1-8-8v-32',
}

/**
 * `layer` is the front edge of a sheet seen from above, with its lowest point at (128, 216).
 * `head` draws an arrow from y 160 up to `tip`, with barbs that start 40 units below it:
 * `head(40)` gives "M128 160V40M88 80l40-40 40 40". The icon that brings a layer to the very front
 * uses a tip of 72 instead, which makes room for the bar at y 32.
 */
const up = { layer: 'M32 160l96 56 96-56', head: (tip: number) => `M128 160V${tip}M88 ${tip + 40}l40-40 40 40` }
/**
 * The mirror image of `up` across the middle of the grid, where each y turns into 256 - y: the
 * sheet's edge moves from 160 to 96, the tips from 40 and 72 to 216 and 184, and the bar from 32
 * to 224. Here the barbs start above the tip, hence the minus. A change to one of the two has to
 * be mirrored in the other, or the pairs of icons no longer match.
 */
const down = { layer: 'M32 96l96-56 96 56', head: (tip: number) => `M128 96V${tip}M88 ${tip - 40}l40 40 40-40` }

/** Looks along a thick stroke to its end, with the path it follows in the middle. */
const strokeEnd = [line('M120 120h112'), solid(circle(120, 120, 20))]

/** A dotted path around a corner; a stroke lies on one of its sides or over it. */
const dottedCorner = (edge: number) =>
  [0, 1, 2, 3, 4]
    .map((step) => circle(edge + step * 32, edge, 9) + (step ? circle(edge, edge + step * 32, 9) : ''))
    .join('')

/**
 * The top and right edges of a square that lies 48 units to the right of and above the one in
 * front, `rectangle(40, 88, 128, 128)`. It starts at x 88 and ends at y 168, so only the part that
 * shows is drawn and no clearing step is needed. Moving or resizing the front square means
 * changing this path too.
 */
const behind = 'M88 40h120a8 8 0 0 1 8 8v120'

/**
 * The keys are the names that the test of the symbols lists, in this order, so a new, renamed or
 * moved entry needs the same change there. The type accepts whatever string as a key, so the
 * compiler does not notice a changed name. Where shapes overlap, the gap is usually 16 units: in
 * `LayerBringForward` the filled square covers 32..160 and the cleared one 16..176. In
 * `DropShadow` the ring of radius 64 reaches to 72 with half its pen, and the shadow is cleared up
 * to 88. The clearing has to come after the thing behind and before the thing in front.
 */
export const generalIcons: Readonly<Record<string, Drawing>> = {
  Adjustments: [library('SlidersHorizontal')],
  AdvancedTextSettings: [line(letterT), line(`M200 48v64M200 176v32${circle(200, 144, 24)}`)],
  Animation: [line(`${circle(160, 128, 64)}M79 79a64 64 0 0 0 0 98M39 79a64 64 0 0 0 0 98`)],
  Appearance: [library('PaintBrush')],
  Apps: [
    line(
      rectangle(40, 40, 64, 64) + rectangle(152, 40, 64, 64) + rectangle(40, 152, 64, 64) + rectangle(152, 152, 64, 64),
    ),
  ],
  ArrowDown: [library('ArrowDown')],
  ArrowDownLeft: [library('ArrowDownLeft')],
  ArrowDownRight: [library('ArrowDownRight')],
  ArrowLeft: [library('ArrowLeft')],
  ArrowRight: [library('ArrowRight')],
  ArrowUp: [library('ArrowUp')],
  ArrowUpLeft: [library('ArrowUpLeft')],
  ArrowUpRight: [library('ArrowUpRight')],
  ArrowsCenter: [library('ArrowsInCardinal')],
  ArrowsDirectionChange: [library('ArrowsLeftRight')],
  ArrowsDirectionHorizontal: [library('ArrowsHorizontal')],
  ArrowsDirectionVertical: [library('ArrowsVertical')],
  ArrowsExpand: [library('ArrowsOutSimple')],
  AsClip: [
    line('M120 24v80M88 72l32 32 32-32M16 152h24v48H16M224 152h-24v48h24'),
    solid(rectangle(64, 144, 112, 64, 16)),
  ],
  AsOverlay: [solid(rectangle(64, 48, 128, 64, 16)), line(rectangle(24, 136, 208, 64))],
  Audio: [library('MusicNotes')],
  AudioAdd: [library('MusicNotesPlus')],
  AutoTextAlignLeft: [line('M40 56h176M40 104h80M40 152h64M40 200h48M136 208l40-96 40 96M150 176h52')],
  AutoTextAlignRight: [line('M216 56H40M216 104h-80M216 152h-64M216 200h-48M40 208l40-96 40 96M54 176h52')],
  BezierMirrorAngle: [
    line(`M96 128H48M128 128h80${rectangle(96, 112, 32, 32)}`),
    solid(circle(44, 128, 20) + circle(212, 128, 20)),
  ],
  BezierMirrorAngleLength: [
    line(`M112 128H32M144 128h80${rectangle(112, 112, 32, 32)}`),
    solid(circle(28, 128, 20) + circle(228, 128, 20)),
  ],
  BezierMirrorNone: [
    line(`M116 160L48 72M144 164l68-36${rectangle(112, 160, 32, 32)}`),
    solid(circle(48, 72, 20) + circle(212, 128, 20)),
  ],
  Blendmode: [line(circle(88, 128, 64) + circle(168, 128, 64)), solid('M128 78a64 64 0 0 1 0 100a64 64 0 0 1 0-100z')],
  Blur: [
    solid([56, 104, 152, 200].flatMap((x) => [56, 104, 152, 200].map((y) => circle(x, y, blurDot(x, y)))).join('')),
  ],
  BooleanExclude: [...filledOperands, clear('M160 160V80.4A72 72 0 0 0 80.4 160z')],
  BooleanIntersect: [line(operand.square + operand.disc), solid('M152 152V88a64 64 0 0 0-64 64z')],
  BooleanSubstract: [filledOperands[0], clear(operand.disc), line(operand.disc)],
  BooleanUnion: filledOperands,
  Caption: [library('Subtitles')],
  CaseLowercase: [line(`${circle(60, 156, 36)}M96 120v72${circle(180, 156, 36)}M216 120v72`)],
  CaseTitleCase: [library('TextAa')],
  CaseUppercase: [line('M16 192L68 72l52 120M33 152h70M136 192l52-120 52 120M153 152h70')],
  CheckboxCheckmark: [line('M56 136l48 48 96-104', 28)],
  CheckboxMixed: [line('M64 128h128', 28)],
  Checkmark: [library('Check')],
  ChevronDown: [library('CaretDown')],
  ChevronLeft: [library('CaretLeft')],
  ChevronRight: [library('CaretRight')],
  ChevronUp: [library('CaretUp')],
  Clock: [library('Clock')],
  ColorFill: [library('PaintBucket')],
  ColorGradientAngular: [solid(sector(0, 170) + sector(195, 250) + sector(275, 305) + sector(328, 342))],
  ColorGradientLinear: [solid(circle(128, 128, 96)), clear('M112 0h16v256h-16zM160 0h16v256h-16zM192 0h16v256h-16z')],
  ColorGradientRadial: [solid(circle(128, 128, 40)), line(circle(128, 128, 64)), line(circle(128, 128, 92), 8)],
  ColorOpacity: [solid(circle(128, 128, 96)), clear(checkerboard)],
  ColorSolid: [solid(circle(128, 128, 96))],
  ConnectionLostSlash: [library('WifiSlash')],
  Copy: [library('Copy')],
  CornerJoinBevel: [line('M40 216V128l88-88h88M120 216v-96h96')],
  CornerJoinMiter: [line('M40 216V40h176M120 216v-96h96')],
  CornerJoinRound: [line('M40 216v-80a96 96 0 0 1 96-96h80M120 216v-96h96')],
  Crop: [library('Crop')],
  CropCoverMode: [
    solid(rectangle(16, 48, 224, 144, 16)),
    clearLine('M56 120h144M88 88l-32 32 32 32M168 88l32 32-32 32'),
  ],
  CropCropMode: [library('Crop'), solid(rectangle(104, 104, 48, 48))],
  CropFitMode: [line(rectangle(24, 56, 208, 128)), solid('M80 56h96v128H80z')],
  Cross: [library('X')],
  CrossRoundSolid: [library('XCircle', 'fill')],
  CustomLibrary: [library('BookBookmark')],
  DefaultNone: [line('M88 128h80')],
  Download: [line('M40 144v56a8 8 0 0 0 8 8h144a8 8 0 0 0 8-8v-56M120 32v112M80 104l40 40 40-40')],
  DropShadow: [solid(circle(144, 144, 80)), clear(circle(104, 104, 88)), line(circle(104, 104, 64))],
  Duplicate: [line(`${rectangle(40, 88, 128, 128)}${behind}M104 120v64M72 152h64`)],
  DurationSpeed: [library('Gauge')],
  Edit: [library('PencilSimple')],
  Effects: [line('M128 56h-12a32 32 0 0 0-31 25l-26 94a32 32 0 0 1-31 25H24M48 112h72M144 136l72 72M216 136l-72 72')],
  Error: [library('WarningOctagon')],
  EyeClosed: [library('EyeClosed')],
  EyeDropper: [library('Eyedropper')],
  EyeOpen: [library('Eye')],
  Filter: [library('IntersectThree')],
  FlipHorizontal: [library('FlipHorizontal')],
  FlipVertical: [library('FlipVertical')],
  Group: [line(Object.values(groupCorners).join('')), solid(rectangle(64, 64, 56, 56) + rectangle(136, 136, 56, 56))],
  GroupEnter: [
    line(`${groupCorners.topLeft}${groupCorners.bottomLeft}${groupCorners.bottomRight}M224 32l-80 80M144 56v56h56`),
    solid(rectangle(72, 136, 56, 56)),
  ],
  GroupExit: [
    line(`${groupCorners.topLeft}${groupCorners.bottomLeft}${groupCorners.bottomRight}M136 120l80-80M160 40h56v56`),
    solid(rectangle(72, 136, 56, 56)),
  ],
  Image: [library('Image')],
  InAnimation: [line('M24 128h88M80 96l32 32-32 32'), solid(circle(188, 128, 44))],
  Info: [library('Info')],
  LayerBringForward: [
    line(rectangle(104, 104, 112, 112)),
    clear(rectangle(16, 16, 160, 160, 16)),
    solid(rectangle(32, 32, 128, 128, 16)),
  ],
  LayerBringForwardArrow: [line(up.layer + up.head(40))],
  LayerBringToFront: [
    line(rectangle(40, 40, 80, 80) + rectangle(136, 136, 80, 80)),
    clear(rectangle(64, 64, 128, 128, 16)),
    solid(rectangle(80, 80, 96, 96, 16)),
  ],
  LayerBringToFrontArrow: [line(`${up.layer}${up.head(72)}M72 32h112`)],
  LayerOpacity: [solid(rectangle(32, 32, 192, 192, 16)), clear(checkerboard)],
  LayerSendBackward: [
    solid(rectangle(96, 96, 128, 128, 16)),
    clear(rectangle(16, 16, 160, 160, 16)),
    line(rectangle(40, 40, 112, 112)),
  ],
  LayerSendBackwardArrow: [line(down.layer + down.head(216))],
  LayerSendToBack: [
    solid(rectangle(64, 64, 128, 128, 16)),
    clear(rectangle(16, 16, 112, 112) + rectangle(128, 128, 112, 112)),
    line(rectangle(40, 40, 64, 64) + rectangle(152, 152, 64, 64)),
  ],
  LayerSendToBackArrow: [line(`${down.layer}${down.head(184)}M72 224h112`)],
  Layers: [library('Stack')],
  LayoutFree: [line(rectangle(40, 40, 64, 96) + rectangle(152, 120, 64, 96))],
  LayoutHorizontal: [line(rectangle(40, 40, 64, 176) + rectangle(152, 40, 64, 176))],
  LayoutVertical: [line(rectangle(40, 40, 176, 64) + rectangle(40, 152, 176, 64))],
  Library: [line(`${rectangle(24, 40, 48, 176)}${rectangle(72, 40, 48, 176)}M147 56l39-10 44 160-39 10z`)],
  LinkClosed: [library('Link')],
  LinkOpen: [library('Link'), clear(circle(128, 128, 48)), clearLine(slash, 44), line(slash)],
  LockClosed: [library('LockSimple')],
  LockOpen: [library('LockSimpleOpen')],
  LoopAnimation: [library('ArrowsClockwise'), solid(circle(128, 128, 28))],
  LoopClip: [library('Infinity')],
  Minus: [library('Minus')],
  MoreOptionsHorizontal: [solid(circle(48, 128, 16) + circle(128, 128, 16) + circle(208, 128, 16))],
  Move: [library('ArrowsOutCardinal')],
  MultiSelection: [line(`${rectangle(40, 88, 128, 128)}${behind}M72 156l24 24 40-48`)],
  None: [library('Prohibit')],
  ObjectAlignBottom: [line(`M40 216h176${rectangle(56, 40, 48, 144)}${rectangle(152, 104, 48, 80)}`)],
  ObjectAlignDistributedHorizontal: [line(`M40 40v176M216 40v176${rectangle(104, 72, 48, 112)}`)],
  ObjectAlignDistributedVertical: [line(`M40 40h176M40 216h176${rectangle(72, 104, 112, 48)}`)],
  ObjectAlignHorizontalCenter: [
    line(`M120 24v32M120 104v48M120 200v32${rectangle(40, 56, 160, 48)}${rectangle(72, 152, 96, 48)}`),
  ],
  ObjectAlignLeft: [line(`M40 40v176${rectangle(72, 56, 144, 48)}${rectangle(72, 152, 80, 48)}`)],
  ObjectAlignRight: [line(`M216 40v176${rectangle(40, 56, 144, 48)}${rectangle(104, 152, 80, 48)}`)],
  ObjectAlignTop: [line(`M40 40h176${rectangle(56, 72, 48, 144)}${rectangle(152, 72, 48, 80)}`)],
  ObjectAlignVerticalCenter: [
    line(`M24 120h32M104 120h48M200 120h32${rectangle(56, 40, 48, 160)}${rectangle(152, 72, 48, 96)}`),
  ],
  OrientationToggleLandscape: [
    line(`${rectangle(40, 104, 176, 112)}M40 72V48a8 8 0 0 1 8-8h16M104 40h40a8 8 0 0 1 8 8v24`),
  ],
  OrientationTogglePortrait: [
    line(`${rectangle(40, 40, 112, 176)}M184 104h24a8 8 0 0 1 8 8v40M216 192v16a8 8 0 0 1-8 8h-24`),
  ],
  OutAnimation: [solid(circle(68, 128, 44)), line('M144 128h88M200 96l32 32-32 32')],
  PageResize: [line(`${rectangle(40, 24, 176, 208)}M88 168l80-80M120 88h48v48M88 120v48h48`)],
  Paste: [library('ClipboardText')],
  PathArch: [line('M32 176a96 96 0 0 1 192 0')],
  PathCircle: [line(circle(128, 128, 88))],
  PathElevate: [line('M32 200c96 0 96-144 192-144')],
  PathWave: [line('M24 128c32-64 72-64 104 0s72 64 104 0')],
  Pause: [line(rectangle(56, 40, 48, 176) + rectangle(152, 40, 48, 176))],
  PlaceholderConnected: [line(`${rectangle(40, 40, 176, 176)}M40 40l176 176M216 40L40 216`)],
  PlaceholderStripes: [line(`${rectangle(40, 40, 176, 176)}M40 128l88-88M40 216L216 40M128 216l88-88`)],
  Play: [library('Play')],
  Plus: [library('Plus')],
  Position: [line(`${rectangle(80, 80, 96, 96)}M128 24v56M128 176v56M24 128h56M176 128h56`)],
  Redo: [library('ArrowUUpRight')],
  Rename: [library('PencilSimpleLine')],
  Repeat: [library('Repeat')],
  RepeatOff: [library('Repeat'), clearLine(slash, 44), line(slash)],
  Replace: [library('Swap')],
  Reset: [library('ArrowCounterClockwise')],
  RotateCCW90: [line(`${rectangle(104, 104, 112, 112)}M152 40H96a56 56 0 0 0-56 56v40M12 108l28 28 28-28`)],
  RotateCW: [library('ArrowClockwise')],
  Save: [library('FloppyDisk')],
  Scale: [
    line(
      `${rectangle(40, 136, 80, 80)}M40 96V48a8 8 0 0 1 8-8h160a8 8 0 0 1 8 8v160a8 8 0 0 1-8 8h-48M120 136l48-48M128 88h40v40`,
    ),
  ],
  Search: [library('MagnifyingGlass')],
  Settings: [library('GearSix')],
  ShapeStar: [library('Star')],
  Shapes: [library('Shapes')],
  Share: [library('ShareNetwork')],
  SidebarOpen: [line(`${rectangle(24, 56, 208, 144)}M168 56v144`)],
  Split: [line('M72 72H32a8 8 0 0 0-8 8v96a8 8 0 0 0 8 8h40M168 72h40a8 8 0 0 1 8 8v96a8 8 0 0 1-8 8h-40M120 32v192')],
  Sticker: [library('Sticker')],
  StrokeCapRound: [line('M232 56H120a64 64 0 0 0 0 128h112'), ...strokeEnd],
  StrokeCapSquare: [line('M232 56H56v128h176'), ...strokeEnd],
  StrokeDash: [solid(rectangle(16, 112, 64, 32) + rectangle(96, 112, 64, 32) + rectangle(176, 112, 64, 32))],
  StrokeDotted: [solid([32, 80, 128, 176, 224].map((x) => circle(x, 128, 16)).join(''))],
  StrokePositionCenter: [line('M208 72H72v136', 48), clear(dottedCorner(72))],
  StrokePositionInside: [line('M200 88H88v112', 48), solid(dottedCorner(40))],
  StrokePositionOutside: [line('M200 56H56v144', 48), solid(dottedCorner(104))],
  StrokeSolid: [solid(rectangle(16, 112, 224, 32))],
  StrokeWeight: [solid(rectangle(32, 48, 192, 16, 4) + rectangle(32, 96, 192, 32) + rectangle(32, 160, 192, 48))],
  Success: [library('CheckCircle')],
  Template: [line(`${rectangle(32, 48, 192, 160)}M32 112h192M96 112v96`)],
  Text: [line('M56 80V56h128v24M120 56v144M96 200h48')],
  TextAlignBottom: [library('ArrowLineDown')],
  TextAlignCenter: [line('M40 56h160M72 104h96M40 152h160M72 200h96')],
  TextAlignJustified: [line('M40 56h176M40 104h176M40 152h176M40 200h176')],
  TextAlignLeft: [line('M40 56h176M40 104h112M40 152h176M40 200h112')],
  TextAlignMiddle: [library('ArrowsInLineVertical')],
  TextAlignMixed: [line('M40 56h112M104 104h112M72 152h112M40 200h176')],
  TextAlignRight: [line('M40 56h176M104 104h112M40 152h176M104 200h112')],
  TextAlignTop: [library('ArrowLineUp')],
  TextAutoHeight: [line(`${letterT}M200 40v176M172 68l28-28 28 28M172 188l28 28 28-28`)],
  TextAutoSize: [line('M32 64V40h112v24M88 40v112M68 152h40M144 144l72 72M216 160v56h-56')],
  TextBold: [library('TextB')],
  TextBulletList: [library('ListBullets')],
  TextFixedSize: [line(`${rectangle(40, 40, 160, 160)}M88 96V88h64v8M120 88v64M104 152h32`)],
  TextItalic: [library('TextItalic')],
  TextNumericList: [library('ListNumbers')],
  TextStrikethrough: [library('TextStrikethrough')],
  TextUnderline: [library('TextUnderline')],
  Timeline: [
    solid(rectangle(16, 72, 144, 40) + rectangle(32, 144, 208, 40)),
    clearLine('M104 32v192', 48),
    line('M104 32v192'),
  ],
  ToggleIconOff: [library('ToggleLeft')],
  ToggleIconOn: [library('ToggleRight', 'fill')],
  TransitionIsSet: [line('M40 64v128l80-64zM216 64v128l-80-64z'), solid('M40 64v128l80-64z')],
  TrashBin: [library('Trash')],
  TriangleDown: [line('M80 104h96l-48 52z'), solid('M80 104h96l-48 52z')],
  TriangleUp: [line('M80 152h96l-48-52z'), solid('M80 152h96l-48-52z')],
  TrimMedia: [library('Scissors')],
  Typeface: [line('M72 200l56-152 56 152M48 200h48M160 200h48M92 144h72')],
  Undo: [library('ArrowUUpLeft')],
  Ungroup: [
    line('M152 40h56a8 8 0 0 1 8 8v56M104 216H48a8 8 0 0 1-8-8v-56'),
    solid(rectangle(32, 32, 80, 80) + rectangle(144, 144, 80, 80)),
  ],
  Upload: [line('M40 144v56a8 8 0 0 0 8 8h144a8 8 0 0 0 8-8v-56M120 144V32M80 72l40-40 40 40')],
  VectorBend: [library('BezierCurve')],
  VectorSelect: [library('Cursor')],
  Video: [library('VideoCamera')],
  Volume: [library('SpeakerHigh')],
  VolumeMute: [library('SpeakerX')],
  Warning: [library('Warning')],
  ZoomIn: [library('MagnifyingGlassPlus')],
  ZoomOut: [library('MagnifyingGlassMinus')],
}

/** The dots of a blur fade towards its edge. */
function blurDot(x: number, y: number): number {
  // The sixteen dots lie 24 or 72 units from the middle in each direction, which gives just three
  // distances. Four lie at about 34 and get radius 15, eight at about 76 get 11, and the four at
  // the corners, at about 102, get 6. The limits 40 and 80 fall between these distances, so other
  // positions for the dots in `Blur` need other limits. With 48 units between neighbours, even two
  // of the largest dots, 30 across, do not touch.
  return Math.hypot(x - 128, y - 128) < 40 ? 15 : Math.hypot(x - 128, y - 128) < 80 ? 11 : 6
}
