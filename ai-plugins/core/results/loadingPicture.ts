/** A sheet with light falling over it, and stars of three sizes in the middle, where every cut leaves them. */
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="323" height="323" viewBox="0 0 323 323" fill="none">
<defs>
<linearGradient id="sheet" x1="0" y1="0" x2="323" y2="323" gradientUnits="userSpaceOnUse">
<stop stop-color="#e4e2f6"/><stop offset=".5" stop-color="#efeefb"/><stop offset="1" stop-color="#dcdaf2"/>
</linearGradient>
<linearGradient id="light" x1="0" y1="0" x2="1" y2="0">
<stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".7"/>
<stop offset="1" stop-color="#fff" stop-opacity="0"/>
</linearGradient>
<linearGradient id="star" x1="120" y1="120" x2="205" y2="205" gradientUnits="userSpaceOnUse">
<stop stop-color="#8f87e8"/><stop offset="1" stop-color="#6a60cf"/>
</linearGradient>
</defs>
<path fill="url(#sheet)" d="M0 0h323v323H0z"/>
<path fill="url(#light)" d="M60 0h80L40 323H-40z"/>
<path fill="url(#light)" opacity=".6" d="M230 0h56L186 323h-56z"/>
<g fill="url(#star)">
<path d="M152 127c4 25 15 36 40 40-25 4-36 15-40 40-4-25-15-36-40-40 25-4 36-15 40-40z"/>
<path d="M194 118c2 13 8 19 21 21-13 2-19 8-21 21-2-13-8-19-21-21 13-2 19-8 21-21z" opacity=".75"/>
<path d="M195 179c1 9 6 14 15 15-9 1-14 6-15 15-1-9-6-14-15-15 9-1 14-6 15-15z" opacity=".55"/>
</g>
</svg>`

/** What a placeholder shows until its content is there. */
export const loadingPicture = `data:image/svg+xml;base64,${btoa(drawing)}`
