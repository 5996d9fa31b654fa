/** Languages spoken in Cameroon and the larger ones elsewhere. */
export const LANGUAGES = `
en English
fr French
es Spanish
pt Portuguese
ar Arabic
de German
it Italian
zh Chinese
hi Hindi
ru Russian
ja Japanese
ko Korean
tr Turkish
nl Dutch
pl Polish
ro Romanian
el Greek
he Hebrew
fa Persian
ur Urdu
bn Bengali
id Indonesian
ms Malay
th Thai
vi Vietnamese
uk Ukrainian
sw Swahili
am Amharic
ha Hausa
yo Yoruba
ig Igbo
so Somali
rw Kinyarwanda
ln Lingala
sn Shona
zu Zulu
af Afrikaans
wes Cameroonian Pidgin
ewo Ewondo
bum Bulu
dua Duala
bas Basaa
fub Fulfulde
bax Bamun
bbj Ghomala
ybb Yemba
bfd Bafut
ken Kenyang
mcn Masana
sgn Sign language
ase American Sign Language (ASL)
sgn-FR French Sign Language (LSF)
`;
