import ages from '../../../app/static/seeds/ages.json';
import bagDrop from '../../../app/static/seeds/bagDrop.json';
import { type Article, article } from './article';

export const passengerArticles: Article[] = [
  article(
    'pasajeros passengers',
    ['Antes de volar', 'Before you fly'],
    `## Cuándo llegar

**2 horas antes** en vuelos dentro de México y **3 horas antes** en los internacionales. El mostrador recibe maletas hasta ${bagDrop.minutesBeforeDeparture} minutos antes de la salida y cierra cuando empieza el abordaje.

## Con un bebé

Vuela desde los ${ages.infantDays} días de nacido. Hasta los ${ages.childAge} años viaja en tus piernas y paga el 10\u00a0% de la tarifa; cuenta su edad en el primer vuelo, también para el regreso. Llevas además, sin costo y hasta la puerta del avión, una carriola o una silla de auto. Su leche y su papilla van contigo en cabina, también en envases de más de 100 ml.

## Embarazada

Puedes volar sin papeles hasta la semana 28. De la 28 a la 35, trae un certificado médico de menos de 7 días. Después ya no puedes volar: cuenta también tu regreso.

## Si necesitas ayuda

Dínoslo en cuanto reserves y lo tendremos listo: una silla de ruedas u otro de nuestros [servicios especiales](servicios-especiales), o un [perro de servicio](mascotas-de-servicio-y-apoyo-emocional).

El viaje de un menor sin compañía se reserva por teléfono, al menos 48 horas antes: [mira cómo](menores-sin-acompanar).`,
    `## When to arrive

**2 hours early** for flights within Mexico and **3 hours early** for international ones. The counter takes bags until ${bagDrop.minutesBeforeDeparture} minutes before departure, and closes when boarding begins.

## With an infant

Infants can fly from ${ages.infantDays} days of age. Up to the age of ${ages.childAge} they travel on your lap and pay 10% of the fare; their age on the first flight counts, also for the return. You can also bring a stroller or a car seat to the aircraft door for free. Their milk and baby food go with you in the cabin, also in containers of more than 100 ml.

## Pregnant

You can fly without papers until week 28. From week 28 to 35, bring a medical certificate that is less than 7 days old. After that you can't fly: think of your return too.

## If you need help

Tell us as soon as you have booked and we'll have it ready: a wheelchair or another of our [special services](special-services), or a [service dog](service-and-emotional-support-animals).

A child who travels alone is booked by phone, at least 48 hours ahead: [see how](unaccompanied-minors).`,
  ),
  article(
    'menores-sin-acompañar menores-sin-acompanar unaccompanied-minors',
    ['Menores que viajan sin compañía', 'Children who travel alone'],
    `Entre los 5 y los ${ages.aloneAge - 1} años pueden volar sin un adulto. Alguien de nuestro equipo va con ellos desde el mostrador hasta la persona que los recibe.

## Cómo reservar

- Llámanos al menos 48 horas antes. El servicio cuesta **$1,250** por vuelo.
- Solo en vuelos directos, y no en el último del día.

## El día del vuelo

- Ven con él o ella al mostrador **3 horas antes**. El check-in se hace ahí.
- Trae su acta de nacimiento, su identificación y la tuya.
- Quédate en el aeropuerto hasta que el avión despegue.

Para salir de México, los menores mexicanos, o que viven en México, necesitan además un permiso firmado ante notario o del Instituto Nacional de Migración.`,
    `Between the ages of 5 and ${ages.aloneAge - 1} they can fly without an adult. One of our team stays with them from the counter to the person who meets them.

## How to book

- Call us at least 48 hours ahead. The service costs **$1,250** per flight.
- On nonstop flights only, and not on the last one of the day.

## On the day

- Come to the counter with the child **3 hours early**. Check-in is done there.
- Bring the child's birth certificate and ID, and your own.
- Stay at the airport until the aircraft has taken off.

To leave Mexico, children who are Mexican or live there also need a permit, signed before a notary or by the National Migration Institute.`,
  ),
  article(
    'servicios-especiales special-services',
    ['Servicios especiales', 'Special services'],
    `Viajar debe ser fácil para ti también. Estos servicios no cuestan. La silla de ruedas la pides en **Mis viajes**, en la **Asistencia especial** de tu vuelo; los demás, por teléfono o en un mostrador, 48 horas antes o, si falta menos, cuanto antes.

- **Silla de ruedas:** te esperamos en el mostrador y te llevamos hasta tu asiento. La tuya viaja gratis.
- **Si no ves o no oyes bien:** te acompañamos por el aeropuerto, y la tripulación te dice o te escribe lo que pasa a bordo. Si no puedes llamarnos, alguien puede hacerlo por ti con tu clave de reservación.
- **Oxígeno:** tu concentrador portátil es bienvenido. Trae baterías para una vez y media el vuelo, y un certificado médico.
- **Camilla:** necesitamos 72 horas y el visto bueno de nuestro médico.

El día del vuelo, ven al mostrador **3 horas antes**. Si la app no pudo hacer tu check-in, lo hacemos ahí.`,
    `Traveling should be easy for you too. These services are free. Ask for a wheelchair in **My trips**, under **Special assistance** of your flight, and for the others by phone or at a counter, 48 hours ahead or, if your flight leaves sooner, as early as you can.

- **Wheelchair:** we meet you at the counter and take you to your seat. Your own chair flies free.
- **Low vision or hearing:** we go through the airport with you, and the crew tells you what happens on board, or writes it down. If you can't call us, somebody can do it for you with your confirmation code.
- **Oxygen:** your portable concentrator is welcome. Bring batteries for one and a half times the flight, and a medical certificate.
- **Stretcher:** we need 72 hours and our doctor's approval.

On the day, come to the counter **3 hours early**. If the app couldn't check you in, we do it there.`,
  ),
  article(
    'mascotas pets',
    ['Tu mascota también viaja', 'Your pet comes too'],
    `Hay tres formas de llevarla:

- [En cabina contigo](mascotas-en-cabina): perros y gatos de hasta 9 kg con su transportadora.
- [Documentada](documenta-tu-mascota): hasta 45 kg, en una bodega con aire y temperatura de cabina.
- [De servicio o apoyo](mascotas-de-servicio-y-apoyo-emocional): a tus pies y sin costo.

Todas necesitan un certificado de salud de menos de 10 días y la vacuna contra la rabia al día.`,
    `There are three ways to bring it:

- [In the cabin with you](pets-in-cabin): dogs and cats up to 9 kg with their carrier.
- [Checked](checking-your-pet): up to 45 kg, in a hold with the air and warmth of the cabin.
- [Service and support animals](service-and-emotional-support-animals): at your feet, for free.

All of them need a health certificate that is less than 10 days old and a valid rabies vaccination.`,
  ),
  article(
    'mascotas-en-cabina pets-in-cabin',
    ['Mascotas en cabina', 'Pets in the cabin'],
    `Perros y gatos de más de 8 semanas viajan bajo el asiento de enfrente.

- **Peso:** hasta 9 kg, con la transportadora.
- **Transportadora:** suave, cerrada y con ventilación, de hasta 40 × 30 × 20 cm.
- **Costo:** $1,450 por vuelo dentro de México, $2,400 en los demás.
- **Lugares:** cuatro por vuelo. Aparta el suyo por teléfono, al menos 48 horas antes.

Ven al mostrador **3 horas antes** con su certificado de salud y su cartilla de vacunación. No pueden ir en salida de emergencia ni en vuelos de más de 6 horas.`,
    `Dogs and cats older than 8 weeks travel under the seat in front of you.

- **Weight:** up to 9 kg including the carrier.
- **Carrier:** soft, closed and ventilated, up to 40 × 30 × 20 cm.
- **Price:** $1,450 per flight within Mexico, $2,400 on all others.
- **Places:** four on each flight. Book yours by phone at least 48 hours ahead.

Come to the counter **3 hours early** with the health certificate and the vaccination record. They can't sit in an exit row or fly for more than 6 hours.`,
  ),
  article(
    'documenta-tu-mascota checking-your-pet',
    ['Documenta tu mascota', 'Checking your pet'],
    `Viaja en una parte de la bodega con luz tenue, aire fresco y la temperatura de la cabina. Es la última en subir y la primera en bajar.

- **Peso:** hasta 45 kg, con la jaula.
- **Jaula:** rígida, con puerta de metal y agua. Debe poder pararse y darse la vuelta.
- **Costo:** $2,900 por vuelo.
- **Razas de nariz corta** (pug, bulldog, persa): no, porque les cuesta respirar.

Resérvala por teléfono 48 horas antes y llega al mostrador **3 horas antes**. No la seden: es peligroso en altura. Cuando hace más de 29 °C en el aeropuerto, la cambiamos a un vuelo más fresco.`,
    `It travels in a part of the hold with dim light, fresh air and the warmth of the cabin. It's the last to board and the first to leave.

- **Weight:** up to 45 kg including the cage.
- **Cage:** rigid, with a metal door and water. Your pet must be able to stand and turn around.
- **Price:** $2,900 per flight.
- **Short-nosed breeds** (pugs, bulldogs, Persians): no, because they have trouble breathing.

Book by phone 48 hours ahead and be at the counter **3 hours early**. Don't sedate your pet: it's dangerous at altitude. When it's hotter than 29 °C at the airport, we move it to a cooler flight.`,
  ),
  article(
    'mascotas-de-servicio-y-apoyo-emocional service-and-emotional-support-animals',
    ['Animales de servicio y apoyo', 'Service and support animals'],
    `Viajan contigo, a tus pies y sin costo.

- **Perros de servicio:** en todos los vuelos. Trae la constancia de su entrenamiento.
- **Perros de apoyo emocional:** en vuelos dentro de México y a Sudamérica. Trae una carta de tu médico de menos de un año.

Llámanos 48 horas antes y ven al mostrador **3 horas antes**, con su certificado de salud y sus vacunas. Llevan correa todo el viaje y no ocupan un asiento.`,
    `They travel with you, at your feet, for free.

- **Service dogs:** on all flights. Bring proof of their training.
- **Emotional support dogs:** on flights within Mexico and to South America. Bring a letter from your doctor that is less than a year old.

Call us 48 hours ahead and come to the counter **3 hours early**, with the health certificate and vaccinations. They stay on a leash throughout and take no seat.`,
  ),
];
