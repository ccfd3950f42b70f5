/*
 * Holds the sentences that product descriptions choose from, grouped by the kind of product they
 * suit. A row in productKinds names its group, detailsOf turns that group into texts, and
 * writeProductTexts draws four of them for the bullet points. Each group therefore needs at least
 * four rows; several have exactly four. The Record type makes the compiler demand an entry for
 * each DetailGroup. Within a row the order of languages is fixed and "|" separates them, so a
 * sentence can't contain that character or a line break.
 */
import type { DetailGroup } from './productKinds';
import { parseTexts } from './texts';
import type { LocalTexts } from './types';

/** Details for product descriptions, written as "English|French|Japanese|Korean|Chinese". */
const DETAILS: Record<DetailGroup, string> = {
  top: `
Relaxed fit|Coupe décontractée|リラックスフィット|릴랙스 핏|宽松版型
Rib knit collar|Col en tricot côtelé|リブニットカラー|리브 니트 칼라|罗纹针织领口
Dropped shoulders|Épaules tombantes|ドロップショルダー|드롭 숄더|落肩设计
Tonal embroidery at chest|Broderie ton sur ton à la poitrine|胸元にトーナル刺繍|가슴 부분 톤온톤 자수|胸前同色刺绣
Vented side seams|Fentes aux coutures latérales|サイドスリット|사이드 벤트|侧缝开衩`,
  knit: `
Fully fashioned knit|Tricot entièrement diminué|フルファッションニット|풀 패션 니트|全成型针织
Rib knit cuffs and hem|Poignets et ourlet en tricot côtelé|リブニットの袖口と裾|리브 니트 소매 및 밑단|罗纹袖口与下摆
Raglan sleeves|Manches raglan|ラグランスリーブ|래글런 소매|插肩袖
Brushed surface|Surface brossée|起毛加工|브러시드 표면|拉绒表面
Made from traceable yarn|Fil traçable|トレーサブルな糸を使用|추적 가능한 원사 사용|采用可追溯纱线`,
  outer: `
Notched lapel|Col à revers cranté|ノッチドラペル|노치드 라펠|平驳领
Welt pockets|Poches passepoilées|ウェルトポケット|웰트 포켓|贴边口袋
Concealed button closure|Fermeture à boutons dissimulée|比翼ボタン|히든 버튼 여밈|暗门襟纽扣
Central vent at back hem|Fente centrale au dos|バックセンターベント|뒷면 중앙 벤트|后中开衩
Fully lined|Doublure intégrale|総裏地|전체 안감|全衬里`,
  bottom: `
Mid-rise|Taille moyenne|ミッドライズ|미드라이즈|中腰
Five-pocket styling|Modèle à cinq poches|5ポケット|파이브 포켓 스타일|五袋设计
Zip fly|Braguette zippée|ジップフライ|지퍼 플라이|拉链门襟
Pressed creases at front|Plis marqués à l’avant|フロントにセンタープレス|앞면 주름|前侧压褶
Belt loops|Passants pour ceinture|ベルトループ|벨트 고리|腰带袢`,
  dress: `
Bias cut|Coupe en biais|バイアスカット|바이어스 컷|斜裁
Concealed zip at side seam|Zip dissimulé à la couture latérale|サイドにコンシールジップ|사이드 콘실 지퍼|侧缝隐形拉链
Gathered waist|Taille froncée|ギャザーウエスト|개더 웨이스트|抽褶腰身
Fluid drape|Tombé fluide|流れるようなドレープ|유려한 드레이프|垂坠流畅
Partial lining|Doublure partielle|一部裏地|부분 안감|部分衬里`,
  under: `
Elasticized waistband|Taille élastique|伸縮性ウエストバンド|신축성 밴드|弹性腰带
Flat seams|Coutures plates|フラットシーム|플랫 솔기|平缝
Stretch jersey|Jersey extensible|ストレッチジャージー|스트레치 저지|弹力平纹针织
Soft lining|Doublure douce|やわらかな裏地|부드러운 안감|柔软衬里`,
  shoe: `
Round toe|Bout rond|ラウンドトゥ|라운드 토|圆头
Grained upper|Dessus grainé|シボ加工のアッパー|그레인 갑피|粒面鞋面
Padded collar|Col matelassé|パッド入りカラー|패드 칼라|加垫鞋口
Treaded rubber sole|Semelle crantée en caoutchouc|ラバーソール|고무 밑창|橡胶防滑鞋底
Logo debossed at tongue|Logo gravé à la languette|タンにロゴ型押し|설포 로고 각인|鞋舌压印标志`,
  bag: `
Adjustable strap|Bandoulière réglable|調節可能なストラップ|조절 가능한 스트랩|可调节肩带
Zip closure|Fermeture à glissière|ジップ開閉|지퍼 여밈|拉链开合
Patch pocket at interior|Poche plaquée à l’intérieur|内側にパッチポケット|내부 패치 포켓|内侧贴袋
Silver-tone hardware|Ferrures argentées|シルバートーンの金具|실버톤 하드웨어|银色五金
Cotton twill lining|Doublure en sergé de coton|コットンツイルの裏地|코튼 트윌 안감|棉质斜纹衬里`,
  accessory: `
Finished by hand|Finitions à la main|手仕上げ|수작업 마감|手工收边
Logo stamped at interior|Logo estampé à l’intérieur|内側にロゴスタンプ|내부 로고 스탬프|内侧印有标志
Tonal stitching|Surpiqûres ton sur ton|トーナルステッチ|톤온톤 스티치|同色缝线
Comes in a dust bag|Livré avec une housse|保存袋付き|더스트백 포함|附防尘袋`,
  jewellery: `
Polished surface|Surface polie|ポリッシュ仕上げ|폴리시드 표면|抛光表面
Logo engraved at clasp|Logo gravé au fermoir|クラスプにロゴ刻印|잠금장치 로고 각인|扣件刻有标志
Cast by hand|Moulé à la main|手作業で鋳造|수작업 주조|手工铸造
Comes in a presentation box|Livré dans un écrin|専用ボックス付き|전용 박스 포함|附礼盒`,
  home: `
Made in small batches|Fabriqué en petites séries|少量生産|소량 생산|小批量制作
Each piece varies slightly|Chaque pièce est légèrement différente|一点ずつ表情が異なります|제품마다 조금씩 다릅니다|每件略有不同
Signed at the base|Signé à la base|底面にサイン入り|바닥면 서명|底部签名
Wipe clean with a soft cloth|Nettoyer avec un chiffon doux|柔らかい布で拭いてください|부드러운 천으로 닦아주세요|请用软布擦拭`,
  kids: `
Soft against the skin|Doux pour la peau|肌にやさしい素材|피부에 부드러운 소재|亲肤柔软
Press-stud closure|Fermeture à boutons-pression|スナップボタン開閉|스냅 단추 여밈|按扣开合
Machine washable|Lavable en machine|洗濯機可|세탁기 사용 가능|可机洗
Room to grow at the cuffs|Poignets à retourner|折り返せる袖口|접을 수 있는 소매|可翻折袖口`,
};

/**
 * Splits a group into rows and parses each one into texts, so 'kids' gives four entries and 'shoe'
 * gives five. The trim is needed because each template starts with a line break, which would
 * otherwise produce an empty first row. The array is built anew at each call, so a caller may
 * reorder it without changing the table. A group that isn't in the table throws here, at trim.
 * Since map also passes the index and the whole array, parseTexts would receive those if it gained
 * more parameters.
 */
export const detailsOf = (group: DetailGroup): LocalTexts[] =>
  DETAILS[group].trim().split('\n').map(parseTexts);
