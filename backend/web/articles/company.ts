import tierGoals from '../../../app/static/seeds/tierGoals.json';
import { scheduledFlights } from '../../network/routes';
import { getCabinSections, getRows } from '../../seats/cabins';
import { type Article, article } from './article';

const [gold, platinum, titanium] = [tierGoals.GOLD, tierGoals.PLATINUM, tierGoals.DUVERAZI].map(
  (points) => points.toLocaleString('en-US'),
);

const cities = new Set(
  scheduledFlights.filter(({ origin }) => origin === 'MEX').map(({ destination }) => destination),
).size;

const seatsIn = (aircraft: string): number =>
  (getCabinSections(aircraft) ?? []).flatMap(getRows).flatMap(({ seats }) => seats).length;

export const companyArticles: Article[] = [
  article(
    'club-altiva club-altiva-rewards-program',
    ['Norvane Rewards', 'Norvane Rewards'],
    `Cada vuelo te da puntos. Con ellos pagas vuelos y maletas; en México y Estados Unidos, también asientos.

| Nivel | Puntos al año | Te da |
| --- | --- | --- |
| **Clásico** | 0 | 5 puntos por dólar |
| **Oro** | ${gold} | Abordaje prioritario, una maleta y asientos Preferentes sin costo |
| **Platino** | ${platinum} | Dos maletas, QV Plus, Salón Altiva y ascensos |
| **Titanio** | ${titanium} | Lo mismo, y el Salón Altiva también para quien te acompaña |

Unirte no cuesta. Hazlo en la app, en **Perfil**.

## Salón Altiva

Hay uno en cada aeropuerto al que volamos y abre tres horas antes de tu vuelo. Entras con tu pase de abordar, si tu nivel, tu tarjeta o tu tarifa lo incluye.`,
    `Every flight gives you points. They buy flights and bags, and in Mexico and the United States seats too.

| Tier | Points a year | Gives you |
| --- | --- | --- |
| **Classic** | 0 | 5 points per dollar |
| **Gold** | ${gold} | Priority boarding, a bag and Preferred seats for free |
| **Platinum** | ${platinum} | Two bags, QV Plus, Altiva Lounge and upgrades |
| **Titanium** | ${titanium} | The same, and the Altiva Lounge for your companion too |

Joining is free. Do it in the app, under **Profile**.

## Altiva Lounge

There is one at every airport we fly to, open from three hours before your flight. Your boarding pass lets you in if your tier, card or fare includes it.`,
  ),
  article(
    'tarjetas cards',
    ['Tu tarjeta también vuela', 'Your card flies too'],
    `Con la **Tarjeta Titanio** ganas 3 puntos por cada dólar que gastas y 15,000 con tu primera compra. Documentas una maleta sin costo y entras al Salón Altiva con un acompañante.

La solicitas en tu banco. Te contesta en 24 horas.`,
    `With the **Titanium card** you earn 3 points for every dollar you spend, and 15,000 with your first purchase. You check a bag for free and enter the Altiva Lounge with a guest.

You apply at your bank, which answers within 24 hours.`,
  ),
  article(
    'acerca-de-norvane about-us corporativo-norvane norvane-corporate',
    ['Quiénes somos', 'Who we are'],
    `Somos la aerolínea del cielo claro. Volamos desde la Ciudad de México a ${cities} ciudades de América, Europa y Asia, con una idea simple: que siempre sepas qué sigue.`,
    `We are the airline of the clear sky. From Mexico City we fly to ${cities} cities in the Americas, Europe and Asia, with one simple idea: that you always know what comes next.`,
  ),
  article(
    'flota-norvane norvane-fleet',
    ['Nuestros aviones', 'Our aircraft'],
    `| Avión | Vuela a | Asientos |
| --- | --- | --- |
| Boeing 787-9 | Europa, Asia y Brasil | ${seatsIn('789')} |
| Boeing 787-8 | Europa y Sudamérica | ${seatsIn('788')} |
| Boeing 737 MAX 8 y 737-800 | América | ${seatsIn('738')} |
| Embraer 190 | México y Guatemala | ${seatsIn('E90')} |
| ATR 72 | Trayectos cortos | 68 |

Su edad promedio es de seis años.`,
    `| Aircraft | Flies to | Seats |
| --- | --- | --- |
| Boeing 787-9 | Europe, Asia and Brazil | ${seatsIn('789')} |
| Boeing 787-8 | Europe and South America | ${seatsIn('788')} |
| Boeing 737 MAX 8 and 737-800 | The Americas | ${seatsIn('738')} |
| Embraer 190 | Mexico and Guatemala | ${seatsIn('E90')} |
| ATR 72 | Short hops | 68 |

They are six years old on average.`,
  ),
  article(
    'sala-de-prensa press-room noticias latest-news inversionistas investors',
    ['Noticias', 'News'],
    `**1 de diciembre de 2026.** La app tiene nueva cara. Ahora ves cada cambio de puerta en cuanto ocurre.

**3 de noviembre de 2026.** Abrimos el puente a San Diego: cruza a pie desde el aeropuerto de Tijuana.

Prensa e inversionistas: prensa@norvane.example`,
    `**December 1, 2026.** The app has a new face. You now see every gate change as it happens.

**November 3, 2026.** We open the bridge to San Diego: walk across from Tijuana airport.

Press and investors: press@norvane.example`,
  ),
  article(
    'otras-alianzas code-share-and-other-alliances alianza-skyteam skyteam-alliance alianza-delta-air-lines delta-air-lines-alliance',
    ['Volamos con socios', 'We fly with partners'],
    `Algunos vuelos que compras con nosotros los opera una aerolínea asociada. Lo ves antes de pagar, junto al número de vuelo.

Esa aerolínea hace tu check-in. Tus maletas son las de tu tarifa, y ganas tus puntos igual.`,
    `Some flights that you buy from us are flown by a partner. You see it before you pay, beside the flight number.

The partner checks you in. Your bags are those of your fare, and you earn your points all the same.`,
  ),
  article(
    'oficinas-de-boletos',
    ['Oficinas de boletos', 'Ticket offices'],
    `| Ciudad | Dónde | Horario |
| --- | --- | --- |
| Ciudad de México | Av. del Norte 120 | Lun a sáb, 9 a 19 h |
| Guadalajara | Av. Horizonte 45 | Lun a vie, 9 a 18 h |
| Monterrey | Av. Cielo Claro 300 | Lun a vie, 9 a 18 h |

En los aeropuertos abrimos tres horas antes del primer vuelo.`,
    `| City | Where | Hours |
| --- | --- | --- |
| Mexico City | Av. del Norte 120 | Mon to Sat, 9 am to 7 pm |
| Guadalajara | Av. Horizonte 45 | Mon to Fri, 9 am to 6 pm |
| Monterrey | Av. Cielo Claro 300 | Mon to Fri, 9 am to 6 pm |

At airports we open three hours before the first flight.`,
  ),
  article(
    'paquetes-holvista holvista-packages',
    ['Vuelo y hotel', 'Flight and hotel'],
    `Cómpralos juntos y paga hasta 20\u00a0% menos. Cambia el hotel sin costo hasta 48 horas antes de llegar. Llámanos y lo armamos contigo.`,
    `Buy them together and pay up to 20% less. Change the hotel for free until 48 hours before you arrive. Call us and we'll put it together with you.`,
  ),
  article(
    'autos cars',
    ['Renta de autos', 'Car rental'],
    `Tu auto te espera en el aeropuerto, con kilometraje libre y seguro básico. Trae tu licencia y una tarjeta de crédito a tu nombre. Cancela sin costo hasta el día anterior. Llámanos para reservarlo.`,
    `Your car waits at the airport, with unlimited mileage and basic insurance. Bring your driver's license and a credit card in your name. Cancel for free until the day before. Call us to book it.`,
  ),
  article(
    'perfil',
    ['Tu perfil', 'Your profile'],
    `Tus puntos, tus viajes y tus tarjetas están en la app Norvane, en **Perfil**.

¿Aún no eres parte de Norvane Rewards? [Únete a Norvane Rewards](/es-mx/registrate): no cuesta.`,
    `Your points, trips and cards are in the Norvane app, under **Profile**.

Not a member yet? [Join Norvane Rewards](/en-us/signup): it's free.`,
  ),
  article(
    'estatus-de-vuelo',
    ['Estatus de tu vuelo', 'Flight status'],
    `En la app Norvane ves a qué hora sale y llega cada vuelo, sin iniciar sesión. ¿No la tienes a la mano? Llámanos a cualquier hora.`,
    `The Norvane app tells when each flight leaves and arrives, and you don't have to sign in. No app? Call us at any time.`,
  ),
  article(
    'informacion-de-vuelos travel-information vuela-con-nosotros flying-with-us',
    ['Vuela con nosotros', 'Fly with us'],
    `Todo tu viaje cabe en la app: reserva, haz check-in, elige tu asiento y lleva tu pase de abordar, aunque no tengas señal.`,
    `Your whole trip fits into the app: book, check in, choose your seat and carry your boarding pass, even without a signal.`,
  ),
];
