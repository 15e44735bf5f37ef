/** A sheet with light falling over it, and a star in the middle, where every cut leaves it and the editor draws its mark. */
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
<path d="M161.5 109.5Q171.9 151.1 213.5 161.5Q171.9 171.9 161.5 213.5Q151.1 171.9 109.5 161.5Q151.1 151.1 161.5 109.5z"/>
<path d="M206 98Q210.4 115.6 228 120Q210.4 124.4 206 142Q201.6 124.4 184 120Q201.6 115.6 206 98z" opacity=".75"/>
<path d="M210 182Q212.8 193.2 224 196Q212.8 198.8 210 210Q207.2 198.8 196 196Q207.2 193.2 210 182z" opacity=".55"/>
</g>
</svg>`

/** What a placeholder shows until its content is there. */
export const loadingPicture = `data:image/svg+xml;base64,${btoa(drawing)}`
