import { circle, clear, clearLine, type Drawing, library, line, rectangle, solid } from './Drawing'

const slash = 'M48 40l160 176'
const letterT = 'M24 80V56h112v24M80 56v144M60 200h40'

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
const filledOperands = [solid(rectangle(32, 32, 128, 128, 16)), solid(circle(152, 152, 72))]

const groupCorners = {
  topLeft: 'M40 80V48a8 8 0 0 1 8-8h32',
  topRight: 'M176 40h32a8 8 0 0 1 8 8v32',
  bottomRight: 'M216 176v32a8 8 0 0 1-8 8h-32',
  bottomLeft: 'M80 216H48a8 8 0 0 1-8-8v-32',
}

const up = { layer: 'M32 160l96 56 96-56', head: (tip: number) => `M128 160V${tip}M88 ${tip + 40}l40-40 40 40` }
const down = { layer: 'M32 96l96-56 96 56', head: (tip: number) => `M128 96V${tip}M88 ${tip - 40}l40 40 40-40` }

/** Looks along a thick stroke to its end, with the path it follows in the middle. */
const strokeEnd = [line('M120 128h112'), solid(circle(120, 128, 20))]

/** A dotted path around a corner; a stroke lies on one of its sides or over it. */
const dottedCorner = (edge: number) =>
  [0, 1, 2, 3, 4]
    .map((step) => circle(edge + step * 36, edge, 9) + (step ? circle(edge, edge + step * 36, 9) : ''))
    .join('')

const behind = 'M88 40h120a8 8 0 0 1 8 8v120'

export const generalIcons: Readonly<Record<string, Drawing>> = {
  Adjustments: [library('SlidersHorizontal')],
  AdvancedTextSettings: [line(letterT), line(`M200 48v64M200 176v32${circle(200, 144, 24)}`)],
  Animation: [line(`${circle(160, 128, 64)}M79 79a64 64 0 0 0 0 98M39 79a64 64 0 0 0 0 98`)],
  Appearance: [library('PaintBrush')],
  Apps: [library('SquaresFour')],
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
    line('M128 24v72M96 64l32 32 32-32M16 144h24v64H16M240 144h-24v64h24'),
    solid(rectangle(72, 136, 112, 80, 16)),
  ],
  AsOverlay: [solid(rectangle(64, 40, 128, 72, 16)), line(rectangle(24, 144, 208, 64))],
  Audio: [library('MusicNotes')],
  AudioAdd: [library('MusicNotesPlus')],
  AutoTextAlignLeft: [line('M40 56h176M40 104h80M40 152h64M40 200h48M136 208l40-96 40 96M150 176h52')],
  AutoTextAlignRight: [line('M216 56H40M216 104h-80M216 152h-64M216 200h-48M40 208l40-96 40 96M54 176h52')],
  BezierMirrorAngle: [
    line(`M88 128H32M136 128h88${rectangle(88, 104, 48, 48)}`),
    solid(circle(32, 128, 20) + circle(224, 128, 20)),
  ],
  BezierMirrorAngleLength: [
    line(`M104 128H32M152 128h72${rectangle(104, 104, 48, 48)}`),
    solid(circle(32, 128, 20) + circle(224, 128, 20)),
  ],
  BezierMirrorNone: [
    line(`M112 152L48 72M152 160l56-32${rectangle(104, 152, 48, 48)}`),
    solid(circle(48, 72, 20) + circle(212, 124, 20)),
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
  ColorGradientAngular: [
    solid(circle(128, 128, 96)),
    clear('M128 128L32 180V124z'),
    clear('M128 128L52 16h52z'),
    clear('M128 128l28-128h100v128z'),
  ],
  ColorGradientLinear: [solid(circle(128, 128, 96)), clear('M96 0h16v256H96zM136 0h24v256h-24zM176 0h32v256h-32z')],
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
    solid(rectangle(16, 48, 224, 160, 16)),
    clearLine('M72 160l112-64M144 88h44l-16 40M112 168H68l16-40'),
  ],
  CropCropMode: [library('Crop'), solid(rectangle(96, 96, 64, 64))],
  CropFitMode: [line(rectangle(24, 56, 208, 144)), solid('M88 56h80v144H88z')],
  Cross: [library('X')],
  CrossRoundSolid: [library('XCircle', 'fill')],
  CustomLibrary: [library('BookBookmark')],
  DefaultNone: [line('M88 128h80')],
  Download: [library('DownloadSimple')],
  DropShadow: [line(rectangle(40, 40, 128, 128)), line('M208 88v120H88', 24)],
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
    clear(rectangle(56, 56, 144, 144, 16)),
    solid(rectangle(72, 72, 112, 112, 16)),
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
    clear(rectangle(16, 16, 120, 120, 16) + rectangle(120, 120, 120, 120, 16)),
    line(rectangle(40, 40, 72, 72) + rectangle(144, 144, 72, 72)),
  ],
  LayerSendToBackArrow: [line(`${down.layer}${down.head(184)}M72 224h112`)],
  Layers: [library('Stack')],
  LayoutFree: [line(rectangle(40, 40, 72, 104) + rectangle(144, 112, 72, 104))],
  LayoutHorizontal: [library('Columns')],
  LayoutVertical: [library('Rows')],
  Library: [library('Books')],
  LinkClosed: [library('Link')],
  LinkOpen: [library('LinkBreak')],
  LockClosed: [library('LockSimple')],
  LockOpen: [library('LockSimpleOpen')],
  LoopAnimation: [library('ArrowsClockwise'), solid(circle(128, 128, 28))],
  LoopClip: [library('Infinity')],
  Minus: [library('Minus')],
  MoreOptionsHorizontal: [library('DotsThree')],
  Move: [library('ArrowsOutCardinal')],
  MultiSelection: [line(`${rectangle(40, 88, 128, 128)}${behind}M72 156l24 24 40-48`)],
  None: [library('Prohibit')],
  ObjectAlignBottom: [library('AlignBottom')],
  ObjectAlignDistributedHorizontal: [line(`M40 40v176M216 40v176${rectangle(100, 72, 56, 112)}`)],
  ObjectAlignDistributedVertical: [line(`M40 40h176M40 216h176${rectangle(72, 100, 112, 56)}`)],
  ObjectAlignHorizontalCenter: [library('AlignCenterHorizontal')],
  ObjectAlignLeft: [library('AlignLeft')],
  ObjectAlignRight: [library('AlignRight')],
  ObjectAlignTop: [library('AlignTop')],
  ObjectAlignVerticalCenter: [library('AlignCenterVertical')],
  OrientationToggleLandscape: [
    line(`${rectangle(40, 104, 176, 112)}M40 72V48a8 8 0 0 1 8-8h16M104 40h40a8 8 0 0 1 8 8v24`),
  ],
  OrientationTogglePortrait: [
    line(`${rectangle(40, 40, 112, 176)}M184 104h24a8 8 0 0 1 8 8v40M216 192v16a8 8 0 0 1-8 8h-24`),
  ],
  OutAnimation: [solid(circle(68, 128, 44)), line('M144 128h88M200 96l32 32-32 32')],
  PageResize: [library('File'), line('M100 184l56-56M120 128h36v36M100 148v36h36')],
  Paste: [library('ClipboardText')],
  PathArch: [line('M32 176a96 96 0 0 1 192 0')],
  PathCircle: [line(circle(128, 128, 88))],
  PathElevate: [line('M32 200c96 0 96-144 192-144')],
  PathWave: [line('M24 128c32-64 72-64 104 0s72 64 104 0')],
  Pause: [library('Pause')],
  PlaceholderConnected: [line(`${rectangle(40, 40, 176, 176)}M40 40l176 176M216 40L40 216`)],
  PlaceholderStripes: [line(`${rectangle(40, 40, 176, 176)}M40 128l88-88M40 216L216 40M128 216l88-88`)],
  Play: [library('Play')],
  Plus: [library('Plus')],
  Position: [line(`${rectangle(80, 80, 96, 96)}M128 24v56M128 176v56M24 128h56M176 128h56`)],
  Redo: [library('ArrowUUpRight')],
  Rename: [library('PencilSimpleLine')],
  Repeat: [library('Repeat')],
  RepeatOff: [library('Repeat'), clearLine(slash, 48), line(slash)],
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
  SidebarOpen: [library('SidebarSimple')],
  Split: [line('M88 72H32a8 8 0 0 0-8 8v96a8 8 0 0 0 8 8h56M168 72h56a8 8 0 0 1 8 8v96a8 8 0 0 1-8 8h-56M128 32v192')],
  Sticker: [library('Sticker')],
  StrokeCapRound: [line('M232 64H120a64 64 0 0 0 0 128h112'), ...strokeEnd],
  StrokeCapSquare: [line('M232 64H56v128h176'), ...strokeEnd],
  StrokeDash: [solid(rectangle(16, 112, 64, 32) + rectangle(96, 112, 64, 32) + rectangle(176, 112, 64, 32))],
  StrokeDotted: [solid([32, 80, 128, 176, 224].map((x) => circle(x, 128, 16)).join(''))],
  StrokePositionCenter: [line('M216 72H72v144', 64), clear(dottedCorner(72))],
  StrokePositionInside: [line('M212 100H100v112', 48), solid(dottedCorner(48))],
  StrokePositionOutside: [line('M212 56H56v156', 48), solid(dottedCorner(108))],
  StrokeSolid: [solid(rectangle(16, 112, 224, 32))],
  StrokeWeight: [solid(rectangle(32, 40, 192, 16) + rectangle(32, 88, 192, 32) + rectangle(32, 152, 192, 56))],
  Success: [library('CheckCircle')],
  Template: [library('Layout')],
  Text: [library('TextT')],
  TextAlignBottom: [library('ArrowLineDown')],
  TextAlignCenter: [library('TextAlignCenter')],
  TextAlignJustified: [library('TextAlignJustify')],
  TextAlignLeft: [library('TextAlignLeft')],
  TextAlignMiddle: [library('ArrowsInLineVertical')],
  TextAlignMixed: [line('M40 64h112M104 104h112M72 144h112M40 184h176')],
  TextAlignRight: [library('TextAlignRight')],
  TextAlignTop: [library('ArrowLineUp')],
  TextAutoHeight: [line(`${letterT}M200 40v176M172 68l28-28 28 28M172 188l28 28 28-28`)],
  TextAutoSize: [line('M32 64V40h112v24M88 40v112M68 152h40M144 144l72 72M216 160v56h-56')],
  TextBold: [library('TextB')],
  TextBulletList: [library('ListBullets')],
  TextFixedSize: [line(`${rectangle(40, 40, 176, 176)}M88 104V88h80v16M128 88v80M112 168h32`)],
  TextItalic: [library('TextItalic')],
  TextNumericList: [library('ListNumbers')],
  TextStrikethrough: [library('TextStrikethrough')],
  TextUnderline: [library('TextUnderline')],
  Timeline: [
    solid(rectangle(16, 72, 144, 40) + rectangle(64, 144, 176, 40)),
    clearLine('M104 32v192', 48),
    line('M104 32v192'),
  ],
  ToggleIconOff: [library('ToggleLeft')],
  ToggleIconOn: [library('ToggleRight', 'fill')],
  TransitionIsSet: [line('M40 64v128l80-64zM216 64v128l-80-64z'), solid('M40 64v128l80-64z')],
  TrashBin: [library('Trash')],
  TriangleDown: [line('M80 104h96l-48 52z'), solid('M80 104h96l-48 52z')],
  TriangleUp: [line('M80 152h96l-48-52z'), solid('M80 152h96l-48-52z')],
  TrimMedia: [line('M72 72h112M72 184h112M24 96v64M232 96v64'), line('M72 72v112M184 72v112', 32)],
  Typeface: [line('M72 200l56-152 56 152M48 200h48M160 200h48M92 144h72')],
  Undo: [library('ArrowUUpLeft')],
  Ungroup: [
    line(groupCorners.topRight + groupCorners.bottomLeft),
    solid(rectangle(24, 24, 72, 72) + rectangle(160, 160, 72, 72)),
  ],
  Upload: [library('UploadSimple')],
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
  return Math.hypot(x - 128, y - 128) < 40 ? 16 : Math.hypot(x - 128, y - 128) < 80 ? 12 : 6
}
