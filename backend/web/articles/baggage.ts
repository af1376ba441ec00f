import { type Article, article } from './article';

export const baggageArticles: Article[] = [
  article(
    'equipaje-prohibido-restringido forbidden-restricted-bagggage forbidden-restricted-baggage',
    ['Lo que no puedes llevar', "What you can't bring"],
    `Algunas cosas de todos los días son peligrosas a bordo. Revisa tu maleta antes de salir: así nadie la abre por ti.

## Nunca, ni en cabina ni documentado

- Explosivos, fuegos artificiales, bengalas y municiones sueltas.
- Gases: tanques de buceo llenos, gas para acampar, oxígeno propio.
- Líquidos inflamables: gasolina, pintura, solventes, alcohol de más de 70°.
- Cloro, ácidos, veneno y baterías de coche con líquido.

## Solo en cabina

- **Baterías y cargadores portátiles** de hasta 100 Wh, máximo dos, o las que necesite tu concentrador de oxígeno. De 100 a 160 Wh, llámanos antes.
- **Cigarros electrónicos.** No se usan ni se cargan a bordo.

## Solo documentado

- Cuchillos, tijeras de más de 6 cm, herramientas y bates.
- Líquidos en envases de más de 100 ml, en vuelos internacionales.
- Armas deportivas, descargadas y con su permiso. Llámanos en cuanto reserves.

¿Tienes dudas? Pregunta en el mostrador antes de entregar tu maleta.`,
    `Some everyday things are dangerous on board. Look through your bag before you leave home, and nobody has to open it for you.

## Never, neither in the cabin nor checked

- Explosives, fireworks, flares and loose ammunition.
- Gases: full diving tanks, camping gas, your own oxygen.
- Flammable liquids: gasoline, paint, solvents, alcohol above 70%.
- Bleach, acids, poison and wet car batteries.

## In the cabin only

- **Spare batteries and power banks** up to 100 Wh, two at most, or as many as your oxygen concentrator needs. From 100 to 160 Wh, call us first.
- **Electronic cigarettes.** They aren't used or charged on board.

## Checked only

- Knives, scissors longer than 6 cm, tools and bats.
- Liquids in containers of more than 100 ml, on international flights.
- Sporting guns, unloaded and with their permit. Call us as soon as you have booked.

In doubt? Ask at the counter before you hand over your bag.`,
  ),
  article(
    'rastrea-tu-equipaje track-your-baggage encuentra-tu-equipaje',
    ['Sigue tu equipaje', 'Track your bags'],
    `Tu maleta pasa por cuatro lecturas: el mostrador, el avión, la llegada y la banda. En vuelos dentro de México te avisamos de cada una.

1. Cuando abra tu check-in, entra a **Mis viajes** y elige tu vuelo.
2. Activa **Avisos de tu equipaje**.

## ¿No llegó?

Repórtala antes de salir del aeropuerto, en el mostrador de equipaje. Te damos un número de reporte y la llevamos a donde te quedes, sin costo. La mayoría aparece en 24 horas. ¿Ya saliste del aeropuerto, o quieres saber cómo va? Llámanos a cualquier hora.`,
    `Your bag is scanned four times: at the counter, at the aircraft, on arrival and at baggage claim. On flights within Mexico we tell you about each of them.

1. Once check-in is open, go to **My trips** and choose your flight.
2. Turn on **Bag alerts**.

## Didn't it arrive?

Report it at the baggage counter before you leave the airport. You get a report number, and we bring the bag to you for free. Most of them turn up within 24 hours. Have you left the airport already, or would you like to know more? Call us at any time.`,
  ),
];
